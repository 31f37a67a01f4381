import type { ComponentProps } from 'react';
import './plain-text-input.css';

interface PlainTextInputProps extends Omit<ComponentProps<'input'>, 'value' | 'defaultValue' | 'onChange'> {
  /** The text to begin with. From then on the input keeps its own. */
  value?: string;
  onChange: (text: string) => void;
  borderColor?: string;
  backgroundColor?: string;
}

/** A small white line to type in, the same in every theme. */
export function PlainTextInput({ value, onChange, borderColor, backgroundColor, ...input }: PlainTextInputProps) {
  return (
    <input
      {...input}
      className="Mur-PlainTextInput"
      style={{ borderColor, backgroundColor }}
      defaultValue={value}
      onChange={event => onChange(event.target.value)}
      onClick={event => event.stopPropagation()}
    />
  );
}
