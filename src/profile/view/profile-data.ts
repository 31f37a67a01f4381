import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import type { getUserForProfile } from '#connection/operations/profile.ts';

/** The member with their friends, as the service answers. It stays outside the cache. */
export type ProfileData = PrimaryDataOf<typeof getUserForProfile>;
export type ProfileUser = NonNullable<ProfileData['user']['user']>;
export type ProfileFriends = ProfileData['contacts']['friends'];
export type ProfileCommonFriends = ProfileData['contacts']['commonFriends'];

/** All albums, the newest photos, and the photo that is the profile picture. */
export type ProfileAlbumInfo = NonNullable<PrimaryDataOf<typeof getAlbumInfoForProfile>>;
