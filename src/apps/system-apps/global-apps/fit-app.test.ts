/*
 * Checks the size and scale of apps in rooms that are too narrow, too low, large or empty.
 */
import { expect, test } from 'vitest';
import { fitApp } from './fit-app.ts';

const game = { displayWidth: 800, displayHeight: 600 };

// The smaller ratio wins: in the low window they are 1.25 and 0.25, so the scale is 0.25. Without
// any room, 0 / 0 gives NaN, which must become 1.
test.each([
  { name: 'a game in a narrow window', app: game, room: [400, 600], fitted: [800, 600, 0.5] },
  { name: 'a game in a low window', app: game, room: [1000, 150], fitted: [800, 600, 0.25] },
  { name: 'a game in a large window', app: game, room: [1000, 700], fitted: [800, 600, 1] },
  { name: 'an app for every size', app: { ...game, isResponsive: true }, room: [400, 300], fitted: [400, 300, 1] },
  { name: 'an app without a width', app: { ...game, displayWidth: 0 }, room: [400, 300], fitted: [400, 600, 0.5] },
  { name: 'an app without any room', app: { displayWidth: 0, displayHeight: 0 }, room: [0, 0], fitted: [0, 0, 1] },
])('$name has the width, height and scale $fitted', ({ app, room: [width = 0, height = 0], fitted }) => {
  // Comparing the values as a list relies on fitApp returning width, height and scale in this
  // order.
  expect(Object.values(fitApp(app, { width, height }))).toEqual(fitted);
});
