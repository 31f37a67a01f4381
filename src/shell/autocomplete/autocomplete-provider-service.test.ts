/*
 * Tests where suggestions come from: members from registered providers, channels from the server
 * by prefix. The tests also go through the fetch functions of the menu, which remember a query
 * without results and skip longer ones. A test client supplies the connection and the clock.
 */
import { expect, test, vi } from 'vitest';
import { channelGroupsByPrefix } from '#connection/operations/channel.ts';
import { $ContactsService } from '#profile/contacts/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { fetchChannelMentionOptions, fetchUserMentionOptions } from './autocomplete-options.ts';
import { AutocompleteProviderService } from './autocomplete-provider-service.ts';

/**
 * The ids are '0', '1' and '2'. The lower-case nick shows that sorting and searching ignore case.
 */
const [anna, ben, berta] = ['Anna', 'Ben', 'berta'].map((nick, id) => ({ id: `${id}`, nick }));

function start() {
  const client = startTestClient();
  // Without contacts, the members can only come from the providers that a test registers.
  client.provide($ContactsService, { allContacts: [] });
  return { ...client, suggestions: client.make(AutocompleteProviderService) };
}

test('suggests each member once, by the beginning of the nick, until no provider knows them any more', async () => {
  const { suggestions } = start();
  suggestions.registerUserProvider(() => [berta!, ben!, { id: '9', nick: '' }]);
  // Ben has the same id here as in the first provider, whose nick wins. The member with an empty
  // nick is left out.
  const end = suggestions.registerUserProvider(() => [anna!, { ...ben!, nick: 'Benjamin' }]);
  const nicksFor = (prefix: string) => suggestions.getUsers(prefix).map(({ nick }) => nick);
  expect(nicksFor('')).toEqual(['Anna', 'Ben', 'berta']);
  expect(nicksFor('BE')).toEqual(['Ben', 'berta']);
  end();
  expect(nicksFor('a')).toEqual([]);

  const getUsers = vi.spyOn(suggestions, 'getUsers');
  // 'x' finds nobody, so 'xy' and 'xyz' aren't looked up. 'b' has results and clears the memory,
  // so the second 'x' is looked up again.
  for (const query of ['x', 'xy', 'xyz', 'b', 'x']) await fetchUserMentionOptions(suggestions, query);
  expect(getUsers.mock.calls.flat()).toEqual(['x', 'b', 'x']);
});

test('requests channels by their first letter, at most every five minutes', async () => {
  const { suggestions, connection, pass } = start();
  const makeGroup = (name: string, channels: Record<string, number>) => ({
    id: name,
    name,
    info: { previewImageUrl: '' },
    channels: Object.entries(channels).map(([channel, onlineUserCount]) => ({
      id: `${channel}:1`,
      name: channel,
      onlineUserCount,
    })),
  });
  connection.answer(channelGroupsByPrefix, [
    makeGroup('Flirt', { Flirt: 7, 'Flirt 2': 3 }),
    makeGroup('Film', { Film: 2 }),
  ]);
  const find = async (prefix: string) =>
    (await suggestions.getChannels(prefix))?.map(({ name, onlineUserCount }) => `${name} ${onlineUserCount}`);
  // The group comes first with 7 + 3 = 10 members. Its channel of the same name isn't repeated.
  expect(await find('F')).toEqual(['Flirt 10', 'Flirt 2 3', 'Film 2']);
  expect(await find('Fli')).toEqual(['Flirt 10', 'Flirt 2 3']);
  // 'Fli' was answered from the result for 'F', but a lower-case letter makes a request of its
  // own.
  await find('f');
  const askedFor = () => connection.callsOf(channelGroupsByPrefix).map(({ prefix }) => prefix);
  expect(askedFor()).toEqual(['F', 'f']);

  connection.answer(channelGroupsByPrefix, [makeGroup('Film', { Film: 4 })]);
  // One millisecond more than five minutes, after which 'F' is requested again.
  await pass(300_001);
  expect(await find('F')).toEqual(['Film 4']);
  await find('F');
  expect(askedFor()).toEqual(['F', 'f', 'F']);
});

test('asks for channels again with the next letter after a failure', async () => {
  const { suggestions, connection } = start();
  connection.fail(channelGroupsByPrefix);
  // A failure also gives an empty list but isn't remembered as an empty query, otherwise 'Fl'
  // would be skipped.
  expect(await fetchChannelMentionOptions(suggestions, 'F')).toEqual([]);
  connection.answer(channelGroupsByPrefix, [{ id: 'Flirt', name: 'Flirt', channels: [] }]);
  expect(await fetchChannelMentionOptions(suggestions, 'Fl')).toHaveLength(1);
});
