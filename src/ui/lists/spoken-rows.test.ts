import { afterEach, expect, test, vi } from 'vitest';
import { SpokenRows } from './spoken-rows.ts';

afterEach(() => vi.useRealTimers());

test('announces only new rows, at most one in 5 s, and none within 3 s after a key press', () => {
  vi.useFakeTimers();
  const told: string[] = [];
  const rows = new SpokenRows(({ uniqueKey }) => told.push(uniqueKey));
  let items = [{ uniqueKey: 'old', isOwn: false }];
  const add = (uniqueKey: string, isOwn = false) => {
    items = [...items, { uniqueKey, isOwn }];
    rows.update(items);
  };
  rows.update(items);
  items = [{ uniqueKey: 'older', isOwn: false }, ...items];
  rows.update(items);
  add('own', true);
  expect(told).toEqual([]);

  for (const key of ['a', 'b', 'c']) add(key);
  expect(told).toEqual(['a']);
  vi.advanceTimersByTime(4000);
  rows.noteKey();
  vi.advanceTimersByTime(2999);
  expect(told).toEqual(['a']);
  vi.advanceTimersByTime(1);
  expect(told).toEqual(['a', 'c']);
  vi.advanceTimersByTime(60_000);
  expect(told).toEqual(['a', 'c']);
});
