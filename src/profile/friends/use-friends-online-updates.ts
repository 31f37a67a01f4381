/*
 * Subscribes to presence changes of the given friends and writes them into the data of the open
 * profile. Incoming updates gather in a map until a zero-delay timer hands them all to
 * changePresence in one updateProfile call.
 */
import { useEffect, useRef } from 'react';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { multipleUserOnlineOrChannelUpdated } from '#connection/operations/user-data.ts';
import { deepMerge } from '#core/foundation/deep-merge.ts';
import type { ProfileData } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';

type Presence = NonNullable<PrimaryDataOf<typeof multipleUserOnlineOrChannelUpdated>>;
type Place = Pick<Presence, 'isOnline' | 'currentOnlineChannelName'>;

/** Keeps the online states and channels of the friends in a profile up to date. */
export function useFriendsOnlineUpdates(friends: readonly { readonly id: string }[]): void {
  const { updateProfile } = useProfileScreen();
  // Keyed by member id, so a friend who changes twice before the timer fires keeps just the later
  // presence.
  const updates = useRef(new Map<string, Presence>()).current;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const apply = () => {
    // Must be reset, or the ??= below would never start another timer.
    timer.current = undefined;
    // The updater works on this copy, so clearing the shared map can't empty it, whenever the
    // updater runs.
    const changes = new Map(updates);
    updates.clear();
    updateProfile(profile => changePresence(profile, changes));
  };
  useGraphQlSubscription(multipleUserOnlineOrChannelUpdated, { ids: friends.map(({ id }) => id) }, presence => {
    updates.set(presence.id, presence);
    // Changes often come in bursts, and each one applied alone would copy the whole list.
    timer.current ??= setTimeout(apply, 0);
  });
  useEffect(() => () => clearTimeout(timer.current), []);
}

/**
 * Returns the very same profile if its friends aren't a list or none of them has an update.
 * Friends without an update keep their object.
 */
export function changePresence(profile: ProfileData, updates: ReadonlyMap<string, Place>): ProfileData {
  const { friends: answer } = profile.contacts;
  if (answer.__typename !== 'FriendList' || !answer.friends.some(({ id }) => updates.has(id))) return profile;
  const friends = answer.friends.map(friend => {
    const presence = updates.get(friend.id);
    if (!presence) return friend;
    const { isOnline, currentOnlineChannelName } = presence;
    return { ...friend, isOnline, currentOnlineChannelName };
  });
  return deepMerge(profile, { contacts: { friends: { friends } } });
}
