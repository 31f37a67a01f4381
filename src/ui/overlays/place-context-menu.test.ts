import { expect, test } from 'vitest';
import { placeContextMenu } from './place-context-menu.ts';

const screen = { width: 390, height: 800 };
const menu = { width: 200, height: 150 };

test.each([
  ['left of its anchor', { x: 300, y: 100 }, { x: 92, y: 100 }],
  ['right of an anchor near the left edge', { x: 30, y: 100 }, { x: 62, y: 100 }],
  ['level with the lower edge of an anchor near the bottom', { x: 300, y: 700 }, { x: 92, y: 574 }],
  ['inside the window, though its anchor reaches out of it', { x: 300, y: 790 }, { x: 92, y: 608 }],
  ['below an anchor without room on either side', { x: 180, y: 100 }, { x: 8, y: 132 }],
  ['above it where the bottom is near, too', { x: 180, y: 600 }, { x: 8, y: 442 }],
])('a menu lies %s', (_, { x, y }, place) => {
  const anchor = { chevronX: x, chevronY: y, chevronWidth: 24, chevronHeight: 24 };
  expect(placeContextMenu(anchor, menu, screen, 34)).toEqual(place);
});

test('if a menu is higher than the room above and below, its first entry stays visible', () => {
  const anchor = { chevronX: 300, chevronY: 400, chevronWidth: 24, chevronHeight: 24 };
  expect(placeContextMenu(anchor, { width: 200, height: 600 }, screen, 34)).toEqual({ x: 92, y: 8 });
});
