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

/** A field for whole numbers. Shows an error for anything else, and an empty field for 0. */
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
        // Browsers also accept "1.5" and "1e3" as numbers, and report an empty value for text such as "1.".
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
