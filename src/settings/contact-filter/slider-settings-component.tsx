/*
 * Edits a range in local state and reports the complete range to the parent after each change. The
 * slider and both number fields read the same state and write through one function, so they stay
 * in step.
 */
import { type ReactNode, useState } from 'react';
import { NumberInput } from '#ui/controls/inputs/number-input.tsx';
import { MinMaxRangeSlider } from '#ui/controls/slider/range-slider.tsx';
import type { ValueRange } from '#ui/controls/slider/slider-value.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { HiddenLabel } from '#ui/layout/hidden-label.tsx';
import { ListItemSeparator } from '#ui/lists/list-item-separator.tsx';
import { Text } from '#ui/text/text.tsx';

interface SliderSettingsProps {
  title: string;
  /** The limits of the range. */
  min: number;
  max: number;
  /** The initial range. Later changes of this prop are ignored. */
  value: ValueRange;
  onChange: (range: ValueRange) => void;
  description?: ReactNode;
}

/** A setting for a range, with a slider and two number fields. */
export function SliderSettingsComponent({ title, min, max, value, onChange, description }: SliderSettingsProps) {
  // To show a range that was changed elsewhere, the parent has to mount a new instance, for
  // example by giving it another key.
  const [range, setRange] = useState(value);
  const { id, composeId } = useComposedId('slider-settings');
  // Accepts one end or both. With a range of 20 to 40, a change of only the minimum to 25 stores
  // and reports 25 to 40.
  const change = (changed: Partial<ValueRange>) => {
    const next = { ...range, ...changed };
    setRange(next);
    onChange(next);
  };
  // Each field is bounded by the other end of the current range. A cleared field falls back to the
  // outer limit on its side, while a typed 0 is kept. A maximum of 99 allows two characters.
  const drawInput = (end: 'min' | 'max', bounds: { min: number; max: number }) => (
    <Box width={56} flexShrink={0}>
      <NumberInput
        value={range[end]}
        onChange={({ value: typed }) => change({ [end]: typed ?? bounds[end] })}
        {...bounds}
        maxLength={String(max).length}
        size="condensed"
        ariaLabelledBy={composeId(end).selector}
      />
    </Box>
  );
  return (
    <FlexCol className="Mur-ListItem" flexShrink={0}>
      <FlexCol px="base" pt="minor" pb={description ? 'minor' : 'xlarge'} gap="minor">
        <Text id={id} type="subtitle" bold>
          {title}
        </Text>
        <HiddenLabel id={composeId('min').id}>Minimum</HiddenLabel>
        <HiddenLabel id={composeId('max').id}>Maximum</HiddenLabel>
        <Flex alignItems="center" gap="small">
          {drawInput('min', { min, max: range.max })}
          <MinMaxRangeSlider min={min} max={max} value={range} onChange={change} ariaLabelledBy={id} />
          {drawInput('max', { min: range.min, max })}
        </Flex>
        {description && (
          <Text type="tiny" state="tertiary" textAlign="center">
            {description}
          </Text>
        )}
      </FlexCol>
      <ListItemSeparator type="equalPadding" />
    </FlexCol>
  );
}
