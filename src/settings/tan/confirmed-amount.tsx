import { useEffect, useRef, useState } from 'react';
import { NumberInput } from '#ui/controls/inputs/number-input.tsx';
import { Box } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { HiddenLabel } from '#ui/layout/hidden-label.tsx';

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
  const save = useRef(() => {});
  save.current = () => {
    if (chosen === undefined) return;
    setChosen(undefined);
    onChange(chosen);
  };
  useEffect(() => {
    if (chosen === undefined) return;
    const timer = setTimeout(() => save.current(), AMOUNT_WAIT_MS);
    return () => clearTimeout(timer);
  }, [chosen]);
  useEffect(() => () => save.current(), []);
  return (
    <Box width={120} ml="xxlarge">
      <HiddenLabel id={id}>{label}</HiddenLabel>
      <NumberInput
        value={chosen ?? amount}
        onChange={({ value }) => value !== undefined && setChosen(value)}
        min={1}
        max={32_000}
        size="condensed"
        ariaLabelledBy={id}
      />
    </Box>
  );
}
