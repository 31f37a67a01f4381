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

/** A field for a whole number. Zero looks like nothing. */
export function NumberField({ value, onChange, ...field }: NumberFieldProps) {
  return (
    <Input
      {...field}
      type="number"
      inputMode="numeric"
      value={value || ''}
      // Browsers also take "1.5" and "1e3" for numbers.
      onBeforeInput={event => {
        if (/[^\d-]/.test(event.data ?? '')) event.preventDefault();
      }}
      onInput={({ currentTarget: input }) => {
        const number = Number.parseInt(input.value, 10);
        // Nobody draws the field anew when only its text has changed, not the number.
        const text = number ? String(number) : '';
        if (input.value !== text) input.value = text;
        onChange(Number.isNaN(number) ? undefined : number);
      }}
    />
  );
}
