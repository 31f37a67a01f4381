import { expect, it } from 'vitest';
import { findPanelAfterSwipe, findSettleMs, limitPanelDrag } from './panel-swipe.ts';

it.each([
  { what: 'a short drag keeps the panel', index: 1, dx: -50, target: 1 },
  { what: 'a drag to the left shows the next panel', index: 1, dx: -51, target: 2 },
  { what: 'a drag to the right shows the previous panel', index: 1, dx: 60, target: 0 },
  { what: 'there is no panel after the last one', index: 2, dx: -60, target: 2 },
])('$what', ({ index, dx, target }) => {
  expect(findPanelAfterSwipe(index, 3, dx)).toBe(target);
});

it.each([
  { index: 0, offset: 30, limited: 0 },
  { index: 0, offset: -30, limited: -30 },
  { index: 2, offset: -30, limited: 0 },
  { index: 1, offset: 30, limited: 30 },
])('panel $index of 3, dragged by $offset, moves by $limited', ({ index, offset, limited }) => {
  expect(limitPanelDrag(offset, index, 3)).toBeCloseTo(limited);
});

it.each([
  { what: 'at the speed of the finger', offset: -100, speed: 3, ms: 100 },
  { what: 'within a maximum time', offset: -100, speed: 0.1, ms: 200 },
  { what: 'within a maximum time if the finger has stopped', offset: -100, speed: 0, ms: 200 },
  { what: 'faster if it was dragged too far', offset: -460, speed: 1, ms: 60 },
  { what: 'at once if it is already there', offset: -400, speed: 0, ms: 0 },
])('the next panel settles $what', ({ offset, speed, ms }) => {
  expect(findSettleMs(true, offset, 400, speed)).toBe(ms);
});
