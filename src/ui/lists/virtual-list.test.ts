import { expect, test } from 'vitest';
import { EndZone } from './end-zone.ts';
import { startIndexStore } from './start-index-store.ts';

test('the end is reported once each time it comes near', () => {
  const zone = new EndZone();
  const enters = (scrollTop: number) => zone.enters({ scrollTop, clientHeight: 500, scrollHeight: 2000 }, 0.1);
  expect([1500, 0, 1449, 1450, 1500, 1400, 1480].map(enters)).toEqual([false, false, false, true, false, false, true]);
});

test('each list remembers where it was left, separately for each `param`', () => {
  const { persist, getStartIndex } = startIndexStore;
  persist(7, 'nicklist', 'Flirt');
  persist(3, 'messenger', 'archive');
  expect(getStartIndex('nicklist', 'Flirt', true)).toBe(7);
  expect(getStartIndex('nicklist', 'Musik', false)).toBe(0);
  expect(getStartIndex('nicklist', 'Flirt', false)).toBe(7);
  expect(getStartIndex('nicklist', 'Musik', true)).toBe(0);
  expect(getStartIndex('nicklist', 'Flirt', false)).toBe(0);
  expect(getStartIndex('messenger', 'archive', true)).toBe(3);
});
