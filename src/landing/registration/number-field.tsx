import { useState } from 'preact/hooks';
import { Input } from '../common/input.tsx';

interface NumberFieldProps {
  value?: number;
  min?: number;
  placeholder: string;
  label: string;
  autoFocus?: boolean;
  error?: boolean | string;
  onChange: (value: number | undefined) => void;
}

/** A field for a whole number, with an error for any other. Zero is shown as an empty field. */
export function NumberField({ value, error, onChange, ...field }: NumberFieldProps) {
  const [text, setText] = useState(value ? String(value) : '');
  const [isWhole, setWhole] = useState(true);
  return (
    <Input
      {...field}
      type="number"
      inputMode="numeric"
      value={text}
      error={error || !isWhole}
      onInput={({ currentTarget: input }) => {
        // Browsers also take "1.5" and "1e3" for numbers, and hide a text such as "1." from the script.
        const isWholeNumber = /^-?\d*$/.test(input.value) && !input.validity.badInput;
        const number = isWholeNumber ? Number.parseInt(input.value, 10) : Number.NaN;
        setWhole(isWholeNumber);
        setText(isWholeNumber && !number ? '' : input.value);
        if (isWholeNumber && !number && input.value) input.value = '';
        onChange(Number.isNaN(number) ? undefined : number);
      }}
    />
  );
}
