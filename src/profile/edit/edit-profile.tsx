import type { ProfileAlbumInfo, ProfileUser } from '../view/profile-data.ts';

interface EditProfileProps {
  /** Nothing while it loads. */
  profileUser: ProfileUser | undefined;
  albumInfo: ProfileAlbumInfo | undefined;
}

/** The member's own profile as a form. */
export function EditProfile(_props: EditProfileProps) {
  return null;
}
