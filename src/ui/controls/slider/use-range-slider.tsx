/*
 * Holds the logic behind sliders with one or two handles: it measures the track, draws the handles
 * and reports new values. Pointer positions go through SliderLayout, which snaps them, while keys
 * give target values directly. Both end in move, where moveHandle limits the target and onChange
 * is called if the value differs. The value belongs to the caller, so a handle moves only when the
 * new value comes back in the props.
 */
import type { KeyboardEvent } from 'react';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { useLayout } from '#ui/layout/measure.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { SliderHandle } from './slider-handle.tsx';
import { SliderLayout } from './slider-layout.ts';
import { findHandleBounds, type HandleType, moveHandle, readHandle, type SliderValue } from './slider-value.ts';

export interface RangeSliderProps<Value extends SliderValue> {
  min: number;
  max: number;
  value: Value;
  onChange: (value: Value) => void;
  /** Step size while dragging. The keyboard ignores it. */
  snap?: number;
  label?: string;
  ariaLabelledBy?: string;
}

export const sliderHandleSize = 25;
const sliderSmallStep = 1;
const sliderLargeStep = 10;

/** Two handles stand on either side of their values, so that they never cover each other. */
const offsets = { BOTH: -sliderHandleSize / 2, MIN: -sliderHandleSize, MAX: 0 };

/** Shared logic of both sliders. The layout is undefined until the element with `bind` has been measured. */
export function useRangeSlider<Value extends SliderValue>(props: RangeSliderProps<Value>) {
  const { min, max, value, onChange, snap = 1, label, ariaLabelledBy } = props;
  const { bind, width } = useLayout({ debounce: 0 });
  const { composeId } = useComposedId('range-slider');
  const [minLabelId, maxLabelId] = [composeId('minimum').id, composeId('maximum').id];
  // Stays undefined at width 0, by which positions would otherwise be divided.
  const layout = width > 0 ? new SliderLayout(width, min, max, snap) : undefined;

  // A drag lasts longer than one render, so each move has to start from the latest value.
  const move = useStableCallback((handle: HandleType, target: number) => {
    const moved = moveHandle(handle, target, value, { min, max });
    // Compared with undefined because 0 is a valid new value.
    if (moved !== undefined) onChange(moved as Value);
  });

  const renderHandle = (handle: HandleType) => {
    if (!layout) return;
    const current = readHandle(handle, value);
    const reach = findHandleBounds(handle, value, { min, max });
    const [name, labelId] = handle === 'MAX' ? ['Maximum', maxLabelId] : ['Minimum', minLabelId];
    // Targets may lie outside the range: with a max of 99, PageUp at 95 asks for 105, and
    // moveHandle limits it to 99. In the same way, Home on the MAX handle stops at the MIN handle.
    const valuesByKey = new Map([
      ['ArrowUp', current + sliderSmallStep],
      ['ArrowRight', current + sliderSmallStep],
      ['ArrowDown', current - sliderSmallStep],
      ['ArrowLeft', current - sliderSmallStep],
      ['PageUp', current + sliderLargeStep],
      ['PageDown', current - sliderLargeStep],
      ['Home', min],
      ['End', max],
    ]);
    const moveByKey = (event: KeyboardEvent) => {
      const target = valuesByKey.get(event.key);
      // Other keys, such as Tab, keep their default action. For the handled ones it is prevented,
      // so that they don't scroll the page.
      if (target === undefined) return;
      event.preventDefault();
      move(handle, target);
    };
    // Snapping counts from 0, not from min, and comes before the limits: with min 16 and snap 5,
    // the left end gives 15, which moveHandle raises to 16.
    return (
      <SliderHandle
        value={current}
        position={layout.getPositionFromValue(current)}
        offset={offsets[handle]}
        onMove={position => move(handle, layout.getNewValueFromPosition(position))}
        onKeyDown={moveByKey}
        aria-orientation="horizontal"
        aria-label={label && `${label} ${name}`}
        aria-labelledby={ariaLabelledBy && `${ariaLabelledBy} ${labelId}`}
        aria-valuemin={reach.min}
        aria-valuemax={reach.max}
      />
    );
  };

  return { bind, layout, renderHandle, minLabelId, maxLabelId };
}
