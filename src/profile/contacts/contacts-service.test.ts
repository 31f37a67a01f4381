/*
 * Tests the contacts and the friend requests together, against a test client whose connection
 * answers queries and pushes events. `startContacts` sets up both services over fake neighbours;
 * the tests then change answers or push events and check the resulting lists. Members are single
 * letters, so a whole list compares as one string. Answers must be set before `reconnect`, which
 * makes the services ask again.
 */
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import {
  acceptFriendRequest,
  contactListChanged,
  friendRequestEvents,
  friendRequests,
  getContacts,
} from '#connection/operations/contacts.ts';
import { $UserOnlineStatusService } from '#connection/service-ids.ts';
import { $MessengerListService } from '#messenger/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $AppLoadingService, $SoundService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { ContactsService } from './contacts-service.ts';
import { FriendRequestsService } from './friend-requests-service.ts';
import { FriendRequestsModel } from './requests/friend-requests-model.ts';
import { $FriendRequestsService } from './service-ids.ts';

/**
 * Spreads the string into letters: "ca" becomes two users, "c" and then "a"; an empty string gives
 * an empty list.
 */
const users = (ids: string) => [...ids].map(id => ({ id, nick: id }));
const idsOf = (contacts: readonly { readonly id: string }[]) => contacts.map(({ id }) => id).join('');
const conversation = (id: string, ignoreState: string) => ({
  visibility: 'VISIBLE',
  otherParticipants: [{ id, ignoreState }],
});

/** Each letter in a list is the id of a member. Requests for a list that isn't given fail. */
async function startContacts(lists: Partial<Record<string, string>>) {
  const client = startTestClient();
  const { connection, make, provide, pass } = client;
  connection.answer(getContacts, ({ filter }) => {
    // Looked up anew at each request, so a test changes later answers by assigning to `lists`.
    // Only undefined fails: an empty string is a list without members.
    const ids = lists[filter?.type ?? ''];
    if (ids === undefined) throw new TypeError('Failed to fetch');
    return users(ids);
  });
  provide($AppLoadingService, { isReady: true });
  provide($ClientSettingsService, { activeContactListTabs: ['WATCHLIST', 'FRIENDS', 'LATEST'] });
  provide($UserOnlineStatusService, { getUserWithOnlineChannel: () => ({}) as never });
  provide($SoundService, { playSound: () => {} });
  // Observable, because the test of the latest contacts changes the status later and expects
  // `answerFor` to follow.
  const messengerOverviewQuery = observable({ fetchStatus: 'doneFetching' });
  provide($MessengerListService, {
    unarchivedConversations: [conversation('x', 'NONE'), conversation('y', 'IGNORE')] as never,
    messengerOverviewQuery: messengerOverviewQuery as never,
  });
  // Has to be provided before `ContactsService` is made, which injects it.
  const requests = make(FriendRequestsService);
  provide($FriendRequestsService, requests);
  const contacts = make(ContactsService);
  await pass(0);
  return { ...client, lists, contacts, requests, messengerOverviewQuery };
}

test('all contacts contain each member of the chosen lists once, and are updated by events and after outages', async () => {
  const { connection, contacts, lists } = await startContacts({
    Friends: 'abc',
    Watchlist: 'cd',
    Picora: 'p',
    Mentee: 'm',
    Latest: 'al',
  });
  // The chosen order is watchlist, friends, latest: "cd", then "ab" as "c" is there already, then
  // "l", then "x" from the conversations. The partner "y" is ignored and left out.
  expect(idsOf(contacts.getContactsForTab('all'))).toBe('cdablx');
  // Here the order is that of the lists in the service, and those that are switched off count too:
  // "abc", "d", "p", "m", "l", "x".
  expect(idsOf(contacts.allContacts)).toBe('abcdpmlx');
  expect(contacts.isUserInActiveContactTypes('p')).toBe(false);

  await connection.push(contactListChanged, { __typename: 'ContactAddedEvent', user: { id: 'n', nick: 'n' } });
  await connection.push(contactListChanged, { __typename: 'ContactRemovedEvent', user: { id: 'a' } });
  expect(idsOf(contacts.getContactsForTab('friends'))).toBe('bcn');

  // The new answer replaces the list, including "n", which only an event had added.
  lists.Friends = 'bz';
  await connection.reconnect();
  expect(idsOf(contacts.getContactsForTab('friends'))).toBe('bz');
});

test('a list that fails to load doesn’t hide the others, and is loaded again later', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { connection, contacts, lists, pass } = await startContacts({
    Friends: 'a',
    Watchlist: 'b',
    Picora: '',
    Mentee: '',
  });
  expect(contacts.allTabsLoaded).toBe(false);
  // Asks for the latest contacts a second time, and fails again. The list then counts as loaded,
  // although its answer is still "failed".
  await contacts.fetchContacts('all');
  expect(contacts.allTabsLoaded).toBe(true);
  expect(idsOf(contacts.getContactsForTab('all'))).toBe('bax');
  expect([contacts.answerFor('latest'), contacts.answerFor('friends')]).toEqual(['failed', 'known']);
  expect(connection.callsOf(getContacts).filter(({ filter }) => filter?.type === 'Latest')).toHaveLength(2);

  lists.Latest = 'l';
  // Nothing asks for the list here, so it must have repeated its query by itself in the time that
  // passes.
  await pass(2100);
  expect(idsOf(contacts.getContactsForTab('latest'))).toBe('lx');
  expect(contacts.answerFor('latest')).toBe('known');

  lists.Latest = undefined;
  await contacts.fetchContacts('latest');
  lists.Latest = 'l';
  await pass(2100);
  expect(contacts.answerFor('latest')).toBe('known');
});

test('the latest contacts are only known when the conversations have been loaded', async () => {
  // The list's own query answers with no members, so only the state of the conversations decides
  // the outcome.
  const { contacts, messengerOverviewQuery } = await startContacts({ Latest: '' });
  const answerWith = (fetchStatus: string) => {
    runInAction(() => Object.assign(messengerOverviewQuery, { fetchStatus }));
    return contacts.answerFor('latest');
  };
  expect(['initiallyFetching', 'error', 'doneFetching'].map(answerWith)).toEqual(['loading', 'failed', 'known']);
});

test('conversations show friend requests and new friendships, also those from an outage', async () => {
  const { connection, contacts, requests } = await startContacts({
    Friends: '',
    Watchlist: '',
    Picora: '',
    Mentee: '',
    Latest: '',
  });
  const heard: string[] = [];
  requests.onReceivedFriendRequestAdded.sub(({ id }) => heard.push(id));
  const shown = () =>
    requests.friendRequestsForConversation
      .map(({ user, isAccepted, readState }) => user.id + (isAccepted ? '+' : '') + readState.unreadMessageCount)
      .join(' ');

  await connection.push(friendRequestEvents, { __typename: 'ReceivedFriendRequestAddedEvent', user: { id: 'a' } });
  await connection.push(friendRequestEvents, { __typename: 'ReceivedFriendRequestAddedEvent', user: { id: 'b' } });
  requests.markFriendRequestAsRead('a');
  expect(shown()).toBe('a0 b1');

  // During the outage "b" has withdrawn the request and "c" has sent one. "a" is in both lists, so
  // it stays read and isn't heard again.
  connection.answer(friendRequests, { sentFriendRequests: [], receivedFriendRequests: users('ca') });
  await connection.reconnect();
  expect(shown()).toBe('a0 c1');
  expect(heard).toEqual(['a', 'b', 'c']);

  // The member accepts the request of "a" in the conversation and that of "c" on the profile. Member "n" has accepted a
  // request sent to them.
  connection.answer(acceptFriendRequest, { __typename: 'Success' });
  requests.setRequestForConversationAccepted('a', true);
  for (const id of ['a', 'c']) {
    await requests.acceptFriendRequest(id);
    await connection.push(friendRequestEvents, { __typename: 'ReceivedFriendRequestRemovedEvent', user: { id } });
  }
  for (const id of ['a', 'c', 'n']) {
    await connection.push(contactListChanged, { __typename: 'ContactAddedEvent', user: { id } });
  }
  // "a" stays the read entry accepted above. "c" lost its open entry with the removal and comes
  // back as a friendship, read because the member accepted it. "n" was never accepted here, so it
  // counts as unread.
  expect(shown()).toBe('a+0 c+0 n+1');
  expect(contacts.getContactsForTab('friends')).toHaveLength(3);
});

test('a new request of a former friend disappears when it is withdrawn', async () => {
  const { connection, requests } = await startContacts({ Friends: '' });
  const user = { id: 'a' };
  // Leaves an accepted entry, as from the earlier friendship. The new request has to drop it, or
  // it would outlive the withdrawal in `acceptedFriendRequests`.
  requests.setFriendRequestAccepted(user as never, true);
  const tab = new FriendRequestsModel({ isTabActive: true }, requests, { logEvent: () => {} } as never);
  await connection.push(friendRequestEvents, { __typename: 'ReceivedFriendRequestAddedEvent', user });
  expect(tab.received).toHaveLength(1);
  await connection.push(friendRequestEvents, { __typename: 'ReceivedFriendRequestRemovedEvent', user });
  expect(tab.received).toEqual([]);
});
