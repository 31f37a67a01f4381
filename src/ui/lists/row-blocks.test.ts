import { expect, test } from 'vitest';
import { randomFrom } from '../../testing/random-from.ts';
import { type RowBlock, RowBlocks, rowsPerBlock } from './row-blocks.ts';

const makeRows = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => ({ uniqueKey: `${from + index}` }));
const rows = makeRows(0, 70);
const heading = { uniqueKey: 'heading' };

test.each([
  ['new rows fill the last block', rows, [...rows, ...makeRows(70, 85)], [20, 20, 20, 20, 5], 3],
  ['older rows get blocks of their own', rows, [...makeRows(-30, 0), ...rows], [20, 10, 20, 20, 20, 10], 4],
  ['a whole block is removed', rows, rows.slice(rowsPerBlock), [20, 20, 10], 3],
  ['an inserted row joins the block around it', rows, rows.toSpliced(25, 0, heading), [20, 21, 20, 10], 3],
  [
    'a heading moves to older rows that are added below it',
    [heading, ...rows],
    [heading, ...makeRows(-30, 0), ...rows],
    [20, 11, 19, 20, 20, 11],
    3,
  ],
])('%s', (_name, before, after, sizes, keptCount) => {
  const cutter = new RowBlocks();
  const known = cutter.cut(before);
  const blocks = cutter.cut(after);
  expect(blocks.map(({ items }) => items.length)).toEqual(sizes);
  expect(blocks.filter(block => known.includes(block))).toHaveLength(keptCount);
});

test('after any change every row is in the list once and in order, and rows rarely move to another block', () => {
  const random = randomFrom(1);
  const cutter = new RowBlocks();
  const findHomes = (blocks: readonly RowBlock[]) =>
    new Map(blocks.flatMap(({ id, items }) => items.map(({ uniqueKey }) => [uniqueKey, id])));

  let rowCount = 0;
  const makeNew = (count: number) => {
    rowCount += count;
    return makeRows(rowCount - count, rowCount);
  };

  let items = makeNew(200);
  let homes = findHomes(cutter.cut(items));
  for (let step = 0; step < 300; step++) {
    const [kind, count, place] = [random(6), random(40), random(items.length + 1)];
    if (kind === 0) items = [...items, ...makeNew(count)];
    if (kind === 1) items = [...makeNew(count), ...items];
    if (kind === 2) items = items.toSpliced(place, 0, ...makeNew(random(3)));
    if (kind === 3) items = items.toSpliced(place, items.length > 150 ? count : 0);
    if (kind === 4) items = items.map((item, index) => (index === place ? { ...item } : item));
    if (kind === 5) items = [...items.slice(place, place + 5), ...items.slice(0, place), ...items.slice(place + 5)];

    const blocks = cutter.cut(items);
    expect(blocks.flatMap(block => block.items)).toEqual(items);
    expect(new Set(blocks.map(({ id }) => id)).size).toBe(blocks.length);
    const moved = [...findHomes(blocks)].filter(([key, id]) => homes.has(key) && homes.get(key) !== id);
    expect(moved.length).toBeLessThanOrEqual(rowsPerBlock);
    homes = findHomes(blocks);
  }
});
