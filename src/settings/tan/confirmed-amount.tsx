import { useEffect, useRef, useState } from 'react';
import { NumberInput } from '#ui/controls/inputs/number-input.tsx';
import { Box } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { HiddenLabel } from '#ui/layout/hidden-label.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/** Delay before a change is saved, so that holding an arrow key saves only once. */
const AMOUNT_WAIT_MS = 500;

interface ConfirmedAmountProps {
  amount: number;
  label: string;
  onChange: (amount: number) => void;
}

/** The amount of Murvels from which transfers have to be confirmed. Clearing the field keeps the last amount. */
export function ConfirmedAmount({ amount, label, onChange }: ConfirmedAmountProps) {
  const { id } = useComposedId('confirmed-amount');
  const [chosen, setChosen] = useState<number>();
  /** The same amount as `chosen`, or the one that was being typed when the field was removed. */
  const unsaved = useRef<number>(undefined);
  const choose = (value: number | undefined) => {
    if (value === undefined) return;
    unsaved.current = value;
    setChosen(value);
  };
  const save = useStableCallback(() => {
    const { current: value } = unsaved;
    if (value === undefined) return;
    unsaved.current = undefined;
    setChosen(undefined);
    onChange(value);
  });
  useEffect(() => {
    if (chosen === undefined) return;
    const timer = setTimeout(save, AMOUNT_WAIT_MS);
    return () => clearTimeout(timer);
  }, [chosen, save]);
  useEffect(() => save, [save]);
  return (
    <Box width={120} ml="xxlarge">
      <HiddenLabel id={id}>{label}</HiddenLabel>
      <NumberInput
        value={chosen ?? amount}
        onChange={({ value }) => choose(value)}
        min={1}
        max={32_000}
        size="condensed"
        ariaLabelledBy={id}
      />
    </Box>
  );
}
