import { useLayoutEffect, useRef, useState } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import type { KeyPressEvent } from './keyboard-event.ts';
import { clampNumber, formatNumberText, isNumberKey, parseNumberText } from './number-text.ts';
import { TextField, type TextFieldProps } from './text-field.tsx';

interface NumberInputProps extends Omit<TextFieldProps, 'value' | 'onChange' | 'min' | 'max' | 'innerRef'> {
  value: number | undefined;
  /** Called with undefined when the field is emptied. */
  onChange: (change: { value: number | undefined }) => void;
  min?: number;
  max?: number;
  maximumFractionDigits?: number;
  numberGrouping?: boolean;
  /** With "change", `onChange` is called on every keystroke that results in an allowed number. */
  updateOn?: 'blur' | 'change';
}

const numberSmallStep = 1;
const numberLargeStep = 10;

/** Shows a number in the format of the member's language, and without separators while it is edited. */
export function NumberInput(props: NumberInputProps) {
  const { value, onChange, min, max, maximumFractionDigits = 0, numberGrouping = true, updateOn, ...field } = props;
  const [typedText, setTypedText] = useState<string>();
  const { input, keepWholeSelection } = useWholeSelection();
  const text = typedText ?? formatNumberText(value, maximumFractionDigits, numberGrouping);

  const read = (written: string) => parseNumberText(written, maximumFractionDigits) ?? min;
  const showWithoutSeparators = (number: number | undefined) =>
    setTypedText(formatNumberText(number, maximumFractionDigits, false));
  const report = (number: number | undefined) => {
    if (number !== value) onChange({ value: number });
  };

  const edit = (written: string) => {
    const kept = written.slice(0, field.maxLength);
    setTypedText(kept);
    const number = read(kept);
    if (updateOn === 'change' && number !== undefined && number === clampNumber(number, min, max)) report(number);
  };
  const setTo = (number: number) => {
    report(number);
    showWithoutSeparators(number);
  };
  const finish = () => report(text === '' ? undefined : clampNumber(read(text) ?? 0, min, max));
  const leave = () => {
    setTypedText(undefined);
    finish();
    field.onBlur?.();
  };
  // A field that is removed while it has the focus, for example by "back", gets no blur event.
  const finishRemoved = useStableCallback(() => {
    if (typedText !== undefined) finish();
  });
  useLayoutEffect(() => finishRemoved, [finishRemoved]);

  const current = read(text) ?? 0;
  const numbersByKey = new Map([
    ['ArrowUp', current + numberSmallStep],
    ['ArrowDown', current - numberSmallStep],
    ['PageUp', current + numberLargeStep],
    ['PageDown', current - numberLargeStep],
    ['Home', min],
    ['End', max],
  ]);
  const handleKey = (event: KeyPressEvent) => {
    field.onKeyPress?.(event);
    const number = numbersByKey.get(event.key);
    if (number !== undefined) setTo(clampNumber(number, min, max));
    const { ctrlKey, metaKey, altKey } = event.originalEvent;
    const isShortcut = ctrlKey || metaKey || altKey;
    if (!isShortcut && !isNumberKey(event.key, text, maximumFractionDigits)) event.preventDefault();
  };

  return (
    <TextField
      inputMode={min !== undefined && min >= 0 ? (maximumFractionDigits > 0 ? 'decimal' : 'numeric') : undefined}
      {...field}
      innerRef={input}
      value={text}
      onChange={change => edit(change.value)}
      onFocus={() => {
        keepWholeSelection();
        showWithoutSeparators(value);
        field.onFocus?.();
      }}
      onBlur={leave}
      onKeyPress={handleKey}
    />
  );
}

/**
 * Keeps the whole text selected when the field is reached by Tab. A change of the text would otherwise move the caret
 * to the end.
 */
function useWholeSelection() {
  const input = useRef<HTMLInputElement>(null);
  const wasWholeSelected = useRef(false);
  useLayoutEffect(() => {
    if (wasWholeSelected.current) input.current?.select();
    wasWholeSelected.current = false;
  });
  const keepWholeSelection = () => {
    const { selectionStart, selectionEnd, value } = input.current ?? {};
    wasWholeSelected.current = selectionStart === 0 && selectionEnd === value?.length;
  };
  return { input, keepWholeSelection };
}
