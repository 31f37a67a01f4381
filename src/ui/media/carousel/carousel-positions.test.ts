import { expect, it } from 'vitest';
import {
  findSlide,
  findStart,
  findStepAfterDrag,
  layOutCarousel,
  limitPosition,
  listSlots,
} from './carousel-positions.ts';

const endless = layOutCarousel(3, 1, true);
const withEnds = layOutCarousel(5, 3, false);

it.each([
  { layout: endless, initialIndex: 2, start: 2 },
  { layout: endless, initialIndex: 3, start: 0 },
  { layout: endless, initialIndex: -1, start: 2 },
  { layout: withEnds, initialIndex: 4, start: 2 },
])('starts at slide $start when asked for $initialIndex', ({ layout, initialIndex, start }) => {
  expect(findStart(initialIndex, layout)).toBe(start);
});

it.each([
  { layout: endless, position: 3, limited: 3, slide: 0 },
  { layout: endless, position: -1, limited: -1, slide: 2 },
  { layout: withEnds, position: 3, limited: 2, slide: 2 },
  { layout: withEnds, position: -1, limited: 0, slide: 0 },
  { layout: layOutCarousel(1, 1, true), position: 1, limited: 0, slide: 0 },
])('a step to $position leads to $limited and shows slide $slide', ({ layout, position, limited, slide }) => {
  expect(limitPosition(position, layout)).toBe(limited);
  expect(findSlide(limited, layout)).toBe(slide);
});

it.each([
  { distance: -60, step: 0 },
  { distance: -80, step: 0 },
  { distance: -100, step: 1 },
  { distance: 100, step: -1 },
])('a drag by $distance of 400 px leads $step slides further', ({ distance, step }) => {
  expect(findStepAfterDrag(distance, 400)).toBe(step);
});

it('renders the content of the slides near the view and of the copies at the ends', () => {
  const slots = listSlots(0, layOutCarousel(6, 1, true));
  const draw = slots.map(
    ({ slide, isCopy, hasContent }) => `${isCopy ? 'copy of ' : ''}${hasContent ? slide : 'frame'}`,
  );
  expect(draw).toEqual(['copy of 5', '0', '1', '2', 'frame', 'frame', 'frame', 'copy of 0']);
  expect(slots.filter(slot => slot.isVisible).map(slot => slot.slide)).toEqual([0]);
});
