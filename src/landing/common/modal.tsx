import { type ComponentChildren, createPortal } from 'preact';
import { useRef } from 'preact/hooks';
import './modal.css';
import { useOnShown } from './use-on-shown.ts';

interface ModalProps {
  backgroundStyle?: 'opaque' | 'transparent';
  /** "absolute" makes the modal scroll with the page. */
  positionStyle?: 'fixed' | 'absolute';
  /** Called on Escape and on clicks that reach the backdrop. Content has to stop its own clicks. */
  onClose: () => void;
  children?: ComponentChildren;
}

/** Covers the page with a backdrop and keeps the focus inside. When removed, returns the focus to where it was. */
export function Modal({ backgroundStyle = 'opaque', positionStyle = 'fixed', onClose, children }: ModalProps) {
  const backdrop = useRef<HTMLDivElement>(null);

  useOnShown(() => {
    const element = backdrop.current!;
    const focusedBefore = document.activeElement;
    focusable(element)[0]?.focus();
    return () => {
      if (focusedBefore instanceof HTMLElement) focusedBefore.focus();
      queueMicrotask(() => fadeOut(element));
    };
  });

  function onKeyDown(event: KeyboardEvent) {
    if (event.key === 'Escape') onClose();
    if (event.key === 'Tab') keepFocusInside(backdrop.current!, event);
  }

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: some screen readers don't read the content of a button.
    <div
      ref={backdrop}
      class={`modal ${backgroundStyle} ${positionStyle}`}
      role="presentation"
      tabIndex={-1}
      onClick={onClose}
      onKeyDown={onKeyDown}
    >
      {children}
    </div>,
    document.body,
  );
}

function focusable(container: Element) {
  const selector = 'button, [href], input, select, textarea, [tabindex]:not([tabindex="-1"])';
  return [...container.querySelectorAll<HTMLElement>(selector)];
}

function keepFocusInside(container: Element, event: KeyboardEvent) {
  const elements = focusable(container);
  const [from, to] = event.shiftKey ? [elements[0], elements.at(-1)] : [elements.at(-1), elements[0]];
  if (!from || document.activeElement !== from) return;
  event.preventDefault();
  to?.focus();
}

/** Adds the removed backdrop to the page again until it has faded out. */
function fadeOut(element: HTMLElement) {
  element.inert = true;
  document.body.append(element);
  element.animate({ opacity: 0 }, { duration: 200, easing: 'ease-in' }).onfinish = () => element.remove();
}
