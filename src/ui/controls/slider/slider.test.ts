/*
 * Checks the conversion between positions and values and the rules for moving a handle, without
 * rendering anything.
 */
import { describe, expect, test } from 'vitest';
import { SliderLayout } from './slider-layout.ts';
import { type HandleType, moveHandle, type SliderValue } from './slider-value.ts';

describe('slider', () => {
  // Position 23 of 200 is 11.5 in a range of 100, and 11.5 / 5 = 2.3 rounds to 2 steps, so the
  // value is 10.
  test.each([
    [0, 100, 5, 23, 10],
    [0, 100, 5, 66, 35],
    [-10, 10, 1, 100, 0],
    [16, 99, 1, 200, 99],
  ])('from %d to %d in steps of %d, the position %d of 200 px has the value %d', (min, max, snap, position, value) => {
    expect(new SliderLayout(200, min, max, snap).getNewValueFromPosition(position)).toBe(value);
  });

  test('the filled part is given in shares of the range', () => {
    expect(new SliderLayout(200, 20, 60, 1).getFillTrackStyles(30, 50)).toEqual({ left: '25%', width: '50%' });
  });

  // The slider runs from 16 to 99 here. A target beyond the other handle stops on it, so both ends
  // may become equal. Undefined means that nothing changes.
  test.each<[string, HandleType, number, SliderValue, SliderValue | undefined]>([
    ['to a free place', 'BOTH', 30, 20, 30],
    ['past the end', 'BOTH', 120, 20, 99],
    ['past the end, if it is already there', 'BOTH', 120, 99, undefined],
    ['up to the other handle', 'MIN', 99, { min: 20, max: 40 }, { min: 40, max: 40 }],
    ['down to the other handle', 'MAX', 0, { min: 20, max: 40 }, { min: 20, max: 20 }],
    ['past the other handle, if it is already there', 'MIN', 50, { min: 40, max: 40 }, undefined],
  ])('moves %s', (_, handle, target, value, moved) => {
    expect(moveHandle(handle, target, value, { min: 16, max: 99 })).toEqual(moved);
  });
});
