import type { ComponentChildren } from 'preact';
import { useRef } from 'preact/hooks';
import './button.css';
import { Text } from './text.tsx';
import { useOnShown } from './use-on-shown.ts';

type ButtonType = 'primary' | 'secondary';

interface ButtonProps {
  type?: ButtonType;
  disabled?: boolean;
  /** True while the result of a press is pending. Further presses are ignored, also those of Enter in a form. */
  busy?: boolean;
  /** "submit" submits the surrounding form. */
  htmlType?: 'submit' | 'button';
  autoFocus?: boolean;
  onClick?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}

export function Button({ type = 'primary', htmlType = 'submit', autoFocus, ...props }: ButtonProps) {
  const { disabled, busy, onClick, children } = props;
  const button = useRef<HTMLButtonElement>(null);
  useOnShown(() => {
    if (autoFocus) button.current?.focus();
  });
  return (
    <button
      ref={button}
      class={buttonClass(type)}
      type={htmlType}
      disabled={disabled}
      aria-busy={busy}
      onClick={busy ? event => event.preventDefault() : onClick}
    >
      <Text bold>{children}</Text>
    </button>
  );
}

/** A link that looks like a button. A button inside a link wouldn't work in some browsers. */
export function ButtonLink({
  type = 'primary',
  href,
  children,
}: {
  type?: ButtonType;
  href: string;
  children?: ComponentChildren;
}) {
  return (
    <a class={buttonClass(type)} href={href}>
      <Text bold>{children}</Text>
    </a>
  );
}

function buttonClass(type: ButtonType) {
  return type === 'primary' ? 'button primary dark-content' : 'button secondary';
}
