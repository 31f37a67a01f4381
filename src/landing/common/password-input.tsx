import { useRef, useState } from 'preact/hooks';
import { CrossedOutEyeIcon, EyeIcon } from './icons.tsx';
import { Input, type InputProps } from './input.tsx';
import './password-input.css';

type PasswordInputProps = Omit<InputProps, 'type' | 'adornmentEnd' | 'onBlur' | 'ref'>;

/** A password field with a button that shows or hides the text. */
export function PasswordInput(props: PasswordInputProps) {
  const [visibility, setVisibility] = useState<'hide-password' | 'show-password'>('hide-password');
  const hidden = visibility === 'hide-password';
  const justLeft = useRef<HTMLInputElement | null>(null);
  const forget = useRef<ReturnType<typeof setTimeout>>(undefined);

  /**
   * Remembers the field for a moment after it loses the focus. If the toggle was pressed, the field gets the focus
   * back.
   */
  function rememberBriefly(input: HTMLInputElement) {
    clearTimeout(forget.current);
    justLeft.current = input;
    forget.current = setTimeout(() => {
      justLeft.current = null;
    }, 100);
  }

  function toggle() {
    setVisibility(hidden ? 'show-password' : 'hide-password');
    justLeft.current?.focus();
  }

  return (
    <Input
      {...props}
      type={hidden ? 'password' : 'text'}
      onBlur={event => rememberBriefly(event.currentTarget)}
      adornmentEnd={
        <button
          type="button"
          class="password-toggle"
          aria-label={hidden ? 'Passwort einblenden' : 'Passwort ausblenden'}
          onClick={toggle}
        >
          {hidden ? <EyeIcon /> : <CrossedOutEyeIcon />}
        </button>
      }
    />
  );
}
