/*
 * Covers the photo with a single element that is the target of `windowRef` and the pressable area
 * at once. A press passes the ids of the member and the photo to the album details view. The
 * friendship banner is a child of the pressable element, so its events bubble through here unless
 * it stops them.
 */
import type { Ref } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { FriendshipBanner } from '../actions/friendship-banner.tsx';
import { albumDetailsViewId } from '../service-ids.ts';
import type { ProfileAlbumInfo, ProfileUser } from './profile-data.ts';

interface ProfilePhotoWindowProps {
  windowRef?: Ref<HTMLDivElement>;
  userId: string;
  user: ProfileUser | undefined;
  albumInfo: ProfileAlbumInfo | undefined;
  /** The sheet lies over a part of the photo. */
  isCovered?: boolean;
}

const texts = defineTexts({
  profilePicture: { id: 'profile.profile-picture', de: 'Profilbild', en: 'Profile picture' },
});

/** Lies over the photo: a press opens it large, and a finger pulls the whole layer down by it. */
export function ProfilePhotoWindow({ windowRef, userId, user, albumInfo, isCovered }: ProfilePhotoWindowProps) {
  const i18n = useService($I18n);
  const views = useService($ViewService);
  // Without a photo there is neither a press callback nor a label. The element itself is still
  // rendered, so that `windowRef` stays set.
  const photo = albumInfo?.albumProfilePhoto;
  // Takes the id as a parameter because the callback below is only created once a photo is known
  // to exist.
  const open = (photoId: string) => {
    views.openView(albumDetailsViewId.with(state => state.showAlbumDetails(userId, photoId)));
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: photo && !isCovered ? () => open(photo.id) : undefined })}
      innerRef={windowRef}
      className="window transition-view-target"
      ariaLabel={photo ? i18n.format(texts.profilePicture) : undefined}
    >
      {user && !isCovered && <FriendshipBanner user={user} size="large" />}
    </Flex>
  );
}
