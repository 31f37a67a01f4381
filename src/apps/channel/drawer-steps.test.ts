/*
 * Checks the rules for the next drawer size without any DOM: the button, swipes and slow drags,
 * and the chat height that follows from a step.
 */
import { expect, test } from 'vitest';
import { type AppDrawerState, chatHeightAfterStep, stateAfterDrag, stateAfterToggle } from './drawer-steps.ts';

test('the button steps through all sizes, up and down', () => {
  const seen: AppDrawerState[] = ['hidden'];
  // Each press passes on the last two sizes seen; the first has no predecessor and falls back to
  // 'minimized'.
  for (let press = 0; press < 6; press++) seen.push(stateAfterToggle(seen.at(-1)!, seen.at(-2) ?? 'minimized'));
  expect(seen.join(' ')).toBe('hidden split full split minimized split full');
});

const heights: Record<AppDrawerState, number> = { hidden: 0, minimized: 32, split: 300, full: 800 };

// 9 px or 301 ms just miss a swipe, so the nearest size wins. Slowly pulled from 300 to 100 px,
// the drawer is 68 px from 'minimized' and 200 from 'split'.
test.each<[from: AppDrawerState, distance: number, duration: number, to: AppDrawerState]>([
  ['minimized', 10, 300, 'split'],
  ['minimized', -40, 80, 'minimized'],
  ['split', 40, 80, 'full'],
  ['split', 400, 80, 'full'],
  ['split', -40, 80, 'minimized'],
  ['full', -40, 80, 'split'],
  ['full', 40, 80, 'full'],
  ['split', 9, 80, 'split'],
  ['split', 40, 301, 'split'],
  ['split', -200, 900, 'minimized'],
  ['minimized', 600, 900, 'full'],
])('a drawer that is %s, pulled by %i px in %i ms, becomes %s', (from, distance, duration, to) => {
  const height = heights[from] + distance;
  expect(stateAfterDrag(from, { distance, duration, height }, state => heights[state])).toBe(to);
});

test.each<[from: AppDrawerState, to: AppDrawerState, height: number]>([
  ['split', 'full', 720],
  ['full', 'split', 480],
  ['minimized', 'split', 600],
])('from %s to %s a chat of 600 px becomes %i px high', (from, to, height) => {
  expect(chatHeightAfterStep(from, to, 600, 120)).toBe(height);
});
