/*
 * Builds the sections from categories with a given number of channel groups, then checks how many
 * channel rows follow the header and whether the header carries a button.
 */
import { expect, test } from 'vitest';
import type { ChannelCategory } from '../entries/channel-records.ts';
import { buildCategorySections } from './build-category-sections.ts';

const category = (id: string, groupCount: number) => {
  const channelGroups = Array.from({ length: groupCount }, (_, index) => ({ id: String(index), channels: [] }));
  return { id, name: id, channelGroups } as unknown as ChannelCategory;
};

// A button needs a hidden channel: three of three need none, three of four do. Nine popular
// channels show seven without a button.
test.each([
  ['music', 0, 0, false],
  ['music', 3, 3, false],
  ['music', 4, 3, true],
  ['popular', 9, 7, false],
])('%s with %i channels shows %i', (id, groupCount, shown, hasButton) => {
  const [header, ...entries] = buildCategorySections([category(id, groupCount)], {
    size: 'default',
    latest: group => group,
    drawAllButton: () => 'Alle',
  });
  expect(entries).toHaveLength(shown);
  expect(Boolean(header && 'button' in header && header.button)).toBe(hasButton);
});
