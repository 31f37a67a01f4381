/*
 * Checks the pure geometry of the drawer with plain numbers: its share of the chat, the scale of
 * an app and the hit test for touches. The tables sit on the limits, where a cap or a rounding
 * mistake would show.
 */
import { expect, test } from 'vitest';
import { activeAppScale, drawerHeightFraction, isPointInsideActiveApp } from './drawer-geometry.ts';

const scaled = (displayWidth: number, displayHeight: number) =>
  ({ displayType: 'scaled', displayWidth, displayHeight }) as const;
const bar = { displayType: 'fill', displayWidth: 0, displayHeight: 100 } as const;

// A chat 200 px wide halves the app of 400 x 300, so (150 + 32) / 1000 = 0.182. The app of 600 px
// would need 0.632 and is capped at 0.55.
test.each([
  { app: undefined, maxWidth: 800, fraction: 0.55 },
  { app: scaled(400, 300), maxWidth: 800, fraction: 0.332 },
  { app: scaled(400, 300), maxWidth: 200, fraction: 0.182 },
  { app: scaled(400, 600), maxWidth: 800, fraction: 0.55 },
  { app: bar, maxWidth: 800, fraction: 0.132 },
])(
  'beside the messages, an app of $app.displayWidth x $app.displayHeight takes $fraction of a chat of $maxWidth x 1000',
  ({ app, maxWidth, fraction }) => {
    const area = { maxWidth, maxHeight: 1000, maxSplitViewPercentage: 0.55 };
    expect(drawerHeightFraction('split', area, app)).toBeCloseTo(fraction);
  },
);

// The bar's 32 px are 0.05 of 640. In a chat of 20 px they would be 1.6, which is capped at 1.
test('a drawer without an app has the same height in every chat', () => {
  const area = { maxWidth: 800, maxHeight: 640, maxSplitViewPercentage: 0.55 };
  expect(drawerHeightFraction('minimized', area, undefined)).toBe(0.05);
  expect(drawerHeightFraction('minimized', { ...area, maxHeight: 20 }, undefined)).toBe(1);
});

test.each([
  { page: { width: 800, height: 700 }, scale: 1 },
  { page: { width: 200, height: 700 }, scale: 0.5 },
  { page: { width: 200, height: 75 }, scale: 0.25 },
  { page: { width: 200, height: 0 }, scale: 0 },
])('an app of 400 x 300 on a page of $page is scaled by $scale', ({ page, scale }) => {
  expect(activeAppScale(scaled(400, 300), page)).toBe(scale);
});

// The app of 800 x 100 is scaled by 0.75 to 600 x 75, so its upper edge lies at (350 - 75) / 2 =
// 137.5, between the last two points.
test.each([
  { app: scaled(400, 300), x: 100, y: 25, isInside: true },
  { app: scaled(400, 300), x: 99, y: 25, isInside: false },
  { app: scaled(400, 300), x: 100, y: 24, isInside: false },
  { app: scaled(800, 100), x: 10, y: 138, isInside: true },
  { app: scaled(800, 100), x: 10, y: 137, isInside: false },
  { app: bar, x: 10, y: 10, isInside: true },
])(
  'a finger at $x, $y on a page of 600 x 350 is on an app of $app.displayWidth x $app.displayHeight: $isInside',
  ({ app, x, y, isInside }) => {
    expect(isPointInsideActiveApp(app, { width: 600, height: 350 }, { x, y })).toBe(isInside);
  },
);
