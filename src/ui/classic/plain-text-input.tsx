import { type ComponentProps, type CSSProperties, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import './plain-text-input.css';

interface PlainTextInputHandle {
  focus(): void;
  clear(): void;
}

type Replaced = 'value' | 'defaultValue' | 'onChange' | 'ref' | 'className' | 'style';

interface PlainTextInputProps extends Omit<ComponentProps<'input'>, Replaced> {
  /** The initial text. Later changes of this prop are ignored. */
  value?: string;
  onChangeText?: (text: string) => void;
  /** The accessible name, for screen readers. */
  label?: string;
  /** Shown before the text. */
  icon?: ReactNode;
  /** Draws a grey border instead of the black one. */
  bordered?: boolean;
  invalidInput?: boolean;
  /** Styles for the frame around the input. */
  styleOverride?: CSSProperties;
  testId?: string;
  ref?: Ref<PlainTextInputHandle>;
  /** Shown after the text. */
  children?: ReactNode;
}

/** A small white single-line input that looks the same in every theme. */
export function PlainTextInput(props: PlainTextInputProps) {
  const { value, onChangeText, label, icon, bordered, invalidInput, styleOverride, testId, ref, children, ...input } =
    props;
  const element = useRef<HTMLInputElement>(null);
  useImperativeHandle(ref, () => ({
    focus: () => element.current?.focus(),
    clear: () => {
      if (element.current) element.current.value = '';
      onChangeText?.('');
    },
  }));

  const looks = `${icon ? ' hasIcon' : ''}${bordered ? ' bordered' : ''}${invalidInput ? ' invalid' : ''}`;
  return (
    <label className={`Mur-PlainTextInput content-is-light${looks}`} style={styleOverride}>
      {icon && <span className="icon">{icon}</span>}
      <input
        type="text"
        aria-label={label}
        aria-invalid={invalidInput}
        {...input}
        ref={element}
        defaultValue={value}
        onChange={event => onChangeText?.(event.target.value)}
        onClick={event => event.stopPropagation()}
        data-test-id={testId}
      />
      {children}
    </label>
  );
}
