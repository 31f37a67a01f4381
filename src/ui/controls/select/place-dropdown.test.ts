import { expect, test } from 'vitest';
import { placeDropdown } from './place-dropdown.ts';

const screenHeight = 800;

test.each([
  ['all fit below', { top: 400, bottom: 448 }, 10, { side: 'below', visibleOptions: 6, dropdownHeight: 240 }],
  ['few fit below, all above', { top: 700, bottom: 748 }, 3, { side: 'above', visibleOptions: 3, dropdownHeight: 132 }],
  [
    'the exact height is too little',
    { top: 0, bottom: 560 },
    6,
    { side: 'below', visibleOptions: 5, dropdownHeight: 204 },
  ],
  ['one at least', { top: 50, bottom: 790 }, 6, { side: 'below', visibleOptions: 1, dropdownHeight: 60 }],
])('%s', (_, field, optionCount, place) => {
  expect(placeDropdown(field, screenHeight, optionCount, 12)).toEqual(place);
});
