/*
 * Checks on which side of its field a dropdown opens and how many options it shows.
 */
import { expect, test } from 'vitest';
import { placeDropdown } from './place-dropdown.ts';

const screenHeight = 800;

// With 12 px of padding, 6 options need 6 * 36 + 24 = 240 px. The third case has exactly 800 - 560
// = 240 px below, which doesn't count as fitting, so 5 remain.
test.each([
  ['below if all fit', { top: 400, bottom: 448 }, 10, { side: 'below', visibleOptions: 6, dropdownHeight: 240 }],
  ['above if more fit there', { top: 700, bottom: 748 }, 3, { side: 'above', visibleOptions: 3, dropdownHeight: 132 }],
  [
    'with one option less if the height is only just enough',
    { top: 0, bottom: 560 },
    6,
    { side: 'below', visibleOptions: 5, dropdownHeight: 204 },
  ],
  ['with at least one option', { top: 50, bottom: 790 }, 6, { side: 'below', visibleOptions: 1, dropdownHeight: 60 }],
])('a dropdown opens %s', (_, field, optionCount, place) => {
  expect(placeDropdown(field, screenHeight, optionCount, 12)).toEqual(place);
});
