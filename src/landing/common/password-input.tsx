import { useRef, useState } from 'preact/hooks';
import { EyeIcon, StruckEyeIcon } from './icons.tsx';
import { Input, type InputProps } from './input.tsx';
import './password-input.css';

export type PasswordInputProps = Omit<InputProps, 'type' | 'adornmentEnd' | 'onFocus' | 'onBlur' | 'ref'>;

/** A field for passwords with a button that shows or hides what was typed. */
export function PasswordInput(props: PasswordInputProps) {
  const [visibility, setVisibility] = useState<'hide-password' | 'show-password'>('hide-password');
  const hidden = visibility === 'hide-password';
  const lastFocused = useRef<HTMLInputElement | null>(null);
  const forget = useRef<ReturnType<typeof setTimeout>>(undefined);

  function toggle() {
    setVisibility(hidden ? 'show-password' : 'hide-password');
    lastFocused.current?.focus();
  }

  return (
    <Input
      {...props}
      type={hidden ? 'password' : 'text'}
      onFocus={event => {
        clearTimeout(forget.current);
        lastFocused.current = event.currentTarget;
      }}
      onBlur={() => {
        // The press on the toggle follows the blur at once; then the member goes on typing where they were.
        forget.current = setTimeout(() => {
          lastFocused.current = null;
        }, 100);
      }}
      adornmentEnd={
        <button
          type="button"
          class="password-toggle"
          aria-label={hidden ? 'Passwort einblenden' : 'Passwort ausblenden'}
          onClick={toggle}
        >
          {hidden ? <EyeIcon /> : <StruckEyeIcon />}
        </button>
      }
    />
  );
}
