import type { ComponentChildren, PartialInputHTMLAttributes, RefObject } from 'preact';
import { useContext, useRef } from 'preact/hooks';
import { AUTO_FOCUS_DELAY_CONTEXT } from './auto-focus-delay.tsx';
import { focusSoon } from './focus-soon.ts';
import { ErrorIcon } from './icons.tsx';
import './input.css';
import { Text } from './text.tsx';
import { useOnShown } from './use-on-shown.ts';

export interface InputProps
  extends Omit<PartialInputHTMLAttributes<HTMLInputElement>, 'label' | 'ref' | 'role' | 'type' | 'list'> {
  type?: 'text' | 'password' | 'number' | 'tel';
  /** The field's name for screen readers. */
  label?: string;
  autoFocus?: boolean;
  /** In ms; by default the delay set by `setAutoFocusDelay`. */
  autoFocusDelay?: number;
  /** True marks the field as invalid; a text is also shown below it. */
  error?: boolean | string;
  condensed?: boolean;
  borderless?: boolean;
  centerText?: boolean;
  hideCaret?: boolean;
  showErrorIcon?: boolean;
  adornmentStart?: ComponentChildren;
  adornmentEnd?: ComponentChildren;
  /** Receives the input element. */
  ref?: RefObject<HTMLInputElement>;
}

export function Input({
  type = 'text',
  label,
  autoFocus,
  autoFocusDelay,
  error,
  condensed,
  borderless,
  centerText,
  hideCaret,
  showErrorIcon = true,
  adornmentStart,
  adornmentEnd,
  ref,
  ...field
}: InputProps) {
  const own = useRef<HTMLInputElement>(null);
  const input = ref ?? own;
  const inheritedDelay = useContext(AUTO_FOCUS_DELAY_CONTEXT);

  useOnShown(() => {
    repeatEarlyTyping(input.current!);
    if (!autoFocus) return;
    return focusSoon(input.current!, autoFocusDelay ?? inheritedDelay);
  });

  return (
    <div class={classes('input-container', { error })}>
      <div class={classes('input-wrapper', { error, condensed, borderless })}>
        {adornmentStart}
        <input
          {...field}
          type={type as 'text'}
          ref={input}
          class={classes('', { 'center-text': centerText, 'hide-caret': hideCaret })}
          aria-label={label}
          aria-invalid={!!error}
        />
        {error && showErrorIcon ? <ErrorIcon /> : adornmentEnd}
      </div>
      {typeof error === 'string' && error && (
        <div role="alert">
          <Text type="tiny" state="error" as="div" ref={scrollIntoVisualViewport}>
            {error}
          </Text>
        </div>
      )}
    </div>
  );
}

/** Repeats the events for text typed before the script ran, because the prerendered field can already be used then. */
function repeatEarlyTyping(input: HTMLInputElement) {
  if (input.value === input.defaultValue) return;
  input.dispatchEvent(new Event('input', { bubbles: true }));
  if (document.activeElement !== input) input.dispatchEvent(new Event('change', { bubbles: true }));
}

function classes(base: string, flags: Record<string, unknown>) {
  const set = Object.keys(flags).filter(name => flags[name]);
  return [base, ...set].join(' ').trim() || undefined;
}

/**
 * A ref for elements that may appear behind an on-screen keyboard. Scrolls the element into view, and restores the
 * scroll position when it is removed.
 */
function scrollIntoVisualViewport(element: Element | null) {
  const viewport = window.visualViewport;
  if (!element || !viewport) return;
  const top = window.scrollY;
  if (element.getBoundingClientRect().bottom > viewport.height) {
    element.scrollIntoView({ behavior: 'smooth', block: 'end' });
  }
  return () => window.scrollTo({ top, behavior: 'smooth' });
}
