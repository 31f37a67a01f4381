/*
 * Checks how changePresence merges online updates into the friends of a profile, including the
 * cases in which nothing may change.
 */
import { expect, test } from 'vitest';
import type { ProfileData } from '../view/profile-data.ts';
import { changePresence } from './use-friends-online-updates.ts';

/**
 * Builds updates keyed by user id, each of them online in the given channel.
 */
const onlineUpdates = (...changes: [id: string, currentOnlineChannelName: string][]) =>
  new Map(
    changes.map(([id, currentOnlineChannelName]) => [
      id,
      { __typename: 'User', id, isOnline: true, currentOnlineChannelName } as const,
    ]),
  );

test('only friends whose online status has changed are updated', () => {
  const friends = ['Ben', 'Clara'].map(id => ({ id, isOnline: false, currentOnlineChannelName: null }));
  const profile = { contacts: { friends: { __typename: 'FriendList', friends } } } as unknown as ProfileData;
  // This variant has no friends array, so the merge must not try to read one.
  const hidden = { contacts: { friends: { __typename: 'FriendsHiddenByPrivacy' } } } as unknown as ProfileData;

  const changed = changePresence(profile, onlineUpdates(['Clara', 'Flirt'], ['Gero', 'Flirt'])).contacts.friends;
  // Ben keeps his data, Clara gets hers, and Gero isn't added, as he is no friend.
  expect(changed).toMatchObject({ friends: [friends[0], { isOnline: true, currentOnlineChannelName: 'Flirt' }] });
  // Without a relevant update the same object must come back, not an equal copy.
  expect(changePresence(profile, onlineUpdates(['Gero', 'Flirt']))).toBe(profile);
  expect(changePresence(hidden, onlineUpdates(['Ben', 'Flirt']))).toBe(hidden);
});
