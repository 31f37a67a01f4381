import type { ProfileAlbumInfo, ProfileUser } from '../../view/profile-data.ts';

interface ProfilePhotosTabProps {
  user: ProfileUser;
  albumInfo: ProfileAlbumInfo | undefined;
}

/** The member's albums. */
export function ProfilePhotosTab(_props: ProfilePhotosTabProps) {
  return null;
}
