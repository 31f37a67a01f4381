/*
 * Renders sliders with one or two handles on a shared kind of track. useRangeSlider supplies the
 * measured layout, the handles and the label ids, and SliderBox puts them together. It first
 * renders an empty box to be measured; track, fill and handles follow once the layout exists.
 */
import type { ReactNode } from 'react';
import { Box, Flex } from '#ui/layout/box.tsx';
import { HiddenLabel } from '#ui/layout/hidden-label.tsx';
import './slider.css';
import type { SliderValue, ValueRange } from './slider-value.ts';
import { type RangeSliderProps, sliderHandleSize, useRangeSlider } from './use-range-slider.tsx';

/** A slider with one handle, for a single value. */
export function RangeSlider(props: RangeSliderProps<number>) {
  const slider = useRangeSlider(props);
  // The fill starts at zero, or at min if that is above zero. In a range from -10 to 10, the value
  // -4 fills from -4 to 0: left 30%, width 20%.
  const anchor = Math.max(props.min, 0);
  const ends = [Math.min(anchor, props.value), Math.max(anchor, props.value)] as const;
  return (
    <SliderBox slider={slider} padding={sliderHandleSize / 2} filled={ends}>
      {slider.renderHandle('BOTH')}
    </SliderBox>
  );
}

/** A slider with two handles, for the ends of a range. */
export function MinMaxRangeSlider(props: RangeSliderProps<ValueRange>) {
  const slider = useRangeSlider(props);
  // Each handle stands wholly beside its value, so the padding is a full handle here, but half of
  // one for the centered single handle.
  return (
    <SliderBox slider={slider} padding={sliderHandleSize} filled={[props.value.min, props.value.max]}>
      {slider.renderHandle('MIN')}
      {slider.renderHandle('MAX')}
    </SliderBox>
  );
}

interface SliderBoxProps {
  slider: ReturnType<typeof useRangeSlider<SliderValue>>;
  /** Space on both sides for a handle at the end of the track, in px. */
  padding: number;
  filled: readonly [from: number, to: number];
  children: ReactNode;
}

function SliderBox({ slider, padding, filled, children }: SliderBoxProps) {
  // The padding is on the outer element, so that the measured width is that of the track alone.
  return (
    <Flex width="full" minWidth={0} px={padding}>
      <Box {...slider.bind} className="Mur-SliderWay" position="relative" flex={1} height={sliderHandleSize}>
        {slider.layout && (
          <>
            <div className="Mur-SliderTrack" />
            <div className="Mur-SliderFill" style={slider.layout.getFillTrackStyles(...filled)} />
            {children}
          </>
        )}
      </Box>
      <HiddenLabel id={slider.minLabelId}>Minimum</HiddenLabel>
      <HiddenLabel id={slider.maxLabelId}>Maximum</HiddenLabel>
    </Flex>
  );
}
