import { type ComponentChildren, createPortal } from 'preact';
import { useRef } from 'preact/hooks';
import './modal.css';
import { useOnShown } from './use-on-shown.ts';

interface ModalProps {
  backgroundStyle?: 'opaque' | 'transparent';
  /** "absolute" scrolls with the page. */
  positionStyle?: 'fixed' | 'absolute';
  /** Escape, or a click on the backdrop. Content that a click must not close stops the click. */
  onClose: () => void;
  children?: ComponentChildren;
}

/** Lays a backdrop over the whole page, keeps the focus inside and gives it back at the end. The owner takes it away. */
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
    // biome-ignore lint/a11y/noStaticElementInteractions: some screen readers read nothing of what a button holds.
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

/** Brings the removed backdrop back for as long as it takes to vanish. */
function fadeOut(element: HTMLElement) {
  element.inert = true;
  document.body.append(element);
  element.animate({ opacity: 0 }, { duration: 200, easing: 'ease-in' }).onfinish = () => element.remove();
}
