/*
 * Checks ChannelSearchModel against a test connection with prepared answers: which channels a
 * typed text finds, when an exact match is shown, and what Enter does. Each test gets its own
 * model and mocks from startSearch, types with write and reads the found names with names. Time
 * moves through pass, so the typing delay and slow answers can be placed exactly.
 */
import { expect, test, vi } from 'vitest';
import {
  exactMatchChannelSearch,
  filteredChannelGroupsByPrefixAndCategory,
} from '#connection/operations/channel-list.ts';
import { getCurrentUserNick } from '#connection/operations/user-data.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { startTestClient } from '../../../testing/test-client.ts';
import { $JoinChannelService } from '../../service-ids.ts';
import { ChannelSearchModel } from './channel-search-model.ts';

/**
 * The id equals the name, and every channel has the category Sport, which is why "sp" finds all
 * three.
 */
const channel = (name: string, ...searchKeywords: string[]) => ({
  id: name,
  name,
  info: { categoryNames: ['Sport'], searchKeywords },
});

/**
 * FAMILY members may create channels, NORMAL ones may not. The exact search answers null until a
 * test prepares another answer.
 */
async function startSearch(status: 'NORMAL' | 'FAMILY' = 'FAMILY') {
  const { connection, make, pass, provide } = startTestClient();
  const joins = { joinChannelByGroupId: vi.fn(async () => true), joinChannelByName: vi.fn(async () => true) };
  provide($JoinChannelService, joins);
  provide($AdsService, { showInterstitial: () => {} });
  const overlays = { showOverlay: vi.fn() };
  provide($OverlayService, overlays);
  connection.answer(getCurrentUserNick, { id: '1', nick: 'Anna', status });
  connection.answer(filteredChannelGroupsByPrefixAndCategory, [
    channel('Flirt'),
    channel('Fußball'),
    channel('Kurve', 'Fans'),
  ]);
  connection.answer(exactMatchChannelSearch, null);
  const search = make(ChannelSearchModel);
  await pass(0);
  const write = async (text: string, ms = 0) => {
    search.setText(text);
    await pass(ms);
  };
  const names = () => search.results.map(({ name }) => name);
  return { connection, joins, overlays, search, write, names, pass };
}

test.each([
  ['f', ['Flirt', 'Fußball']],
  ['fa', ['Kurve']],
  ['sp', ['Flirt', 'Fußball', 'Kurve']],
  ['FL', ['Flirt']],
])('"%s" finds %o', async (text, expected) => {
  const { write, names } = await startSearch();
  await write(text);
  expect(names()).toEqual(expected);
});

test('a complete name also finds channels that no list contains, unless the member has continued typing', async () => {
  const { connection, write, names, pass } = await startSearch();
  connection.answer(exactMatchChannelSearch, async ({ searchText }) => {
    await new Promise(resolve => setTimeout(resolve, 1000));
    return channel(String(searchText));
  });
  // The search starts after 500 ms without typing and its answer takes 1000 ms, so 1500 ms is just
  // enough.
  await write('Fuchsbau', 1500);
  expect(names()).toEqual(['Fuchsbau']);
  // The search for "Fuchs" starts at 500 ms and "Fuchsi" is typed at 600. The answer for "Fuchs"
  // comes at 1500 and is dropped, as the text has changed. The one for "Fuchsi" would come at
  // 2100, after the check at 1600.
  await write('Fuchs', 600);
  await write('Fuchsi');
  await pass(1000);
  expect(names()).toEqual([]);
});

test.each([
  ['a listed channel in lower case', 'NORMAL', 'flirt', null, 'by id'],
  ['a hidden channel, before the answer has arrived', 'NORMAL', 'fuchsbau', channel('Fuchsbau'), 'by id'],
  ['a room of a channel', 'NORMAL', 'Flirt 2', channel('Flirt'), 'by name'],
  ['a new channel', 'FAMILY', 'Flausen', null, 'by name'],
  ['a new channel by a new member', 'NORMAL', 'Flausen', null, 'refused'],
] as const)('Enter with %s', async (_case, status, text, exact, expected) => {
  const { connection, joins, overlays, search, write } = await startSearch(status);
  connection.answer(exactMatchChannelSearch, exact);
  // No time passes here, so the delayed exact search hasn't started and submit has to ask for the
  // channel itself.
  await write(text);
  await search.submit();
  // Comparing all three outcomes also proves that the other two didn't happen.
  expect({
    'by id': joins.joinChannelByGroupId.mock.calls.length === 1,
    'by name': joins.joinChannelByName.mock.calls.length === 1,
    refused: overlays.showOverlay.mock.calls.length === 1,
  }).toEqual({ 'by id': false, 'by name': false, refused: false, [expected]: true });
});
