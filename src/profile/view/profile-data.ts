import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import type { getUserForProfile } from '#connection/operations/profile.ts';
import { onlyRecords } from '#core/foundation/lists.ts';

/** The service's record of a member and their friends. Stored outside the GraphQL cache. */
export type ProfileData = PrimaryDataOf<typeof getUserForProfile>;
export type ProfileUser = NonNullable<ProfileData['user']['user']>;
export type ProfileFriends = ProfileData['contacts']['friends'];
export type ProfileCommonFriends = ProfileData['contacts']['commonFriends'];

/** All albums, the newest photos, and the photo that is the profile picture. */
export type ProfileAlbumInfo = NonNullable<PrimaryDataOf<typeof getAlbumInfoForProfile>>;

export function readProfileData(profile: ProfileData): ProfileData {
  const { friends, commonFriends } = profile.contacts;
  return {
    ...profile,
    contacts: { ...profile.contacts, friends: readFriends(friends), commonFriends: readFriends(commonFriends) },
  };
}

const readFriends = <TFriends extends ProfileFriends | ProfileCommonFriends>(answer: TFriends): TFriends =>
  answer?.__typename === 'FriendList' ? { ...answer, friends: onlyRecords<object>(answer.friends) } : answer;
