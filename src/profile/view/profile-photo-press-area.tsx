/*
 * Stacks up to three things over the photo: the press layer, the friendship banner and, on the
 * member's own profile, the button for changing the picture. They are siblings, so a press on the
 * banner or the button doesn't bubble into the press layer. Each has its own condition, and all of
 * them go while the sheet covers the photo. The outer element stays in every case, which keeps
 * `windowRef` set.
 */
import type { Ref } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { FriendshipBanner } from '../actions/friendship-banner.tsx';
import { ChangeProfilePictureButton } from '../photos/edit/change-profile-picture-button.tsx';
import { photoTexts } from '../photos/photo-texts.ts';
import { useOpenAlbumDetails } from '../photos/use-open-album-details.ts';
import type { ProfileAlbumInfo, ProfileUser } from './profile-data.ts';

interface ProfilePhotoPressAreaProps {
  windowRef?: Ref<HTMLDivElement>;
  userId: string;
  isCurrentUser: boolean;
  user: ProfileUser | undefined;
  /**
   * While this is undefined, or if it has no profile photo, the press layer is left out. The
   * banner depends on `user` instead.
   */
  albumInfo: ProfileAlbumInfo | undefined;
  /** True while the sheet covers a part of the photo. */
  isCovered?: boolean;
}

/** A transparent area over the photo. A press opens the photo, and a finger can pull the whole layer down. */
export function ProfilePhotoPressArea(props: ProfilePhotoPressAreaProps) {
  const { windowRef, userId, isCurrentUser, user, albumInfo, isCovered } = props;
  const i18n = useService($I18n);
  const open = useOpenAlbumDetails(userId);
  const photo = albumInfo?.albumProfilePhoto;
  return (
    <Flex innerRef={windowRef} className="window transition-view-target">
      {photo && !isCovered && (
        <Flex
          {...getPressableProps({ pointerCallback: () => open(photo.id) })}
          position="absolute"
          inset={0}
          ariaLabel={i18n.format(photoTexts.profilePicture)}
        />
      )}
      {user && !isCovered && <FriendshipBanner user={user} size="large" />}
      {isCurrentUser && !isCovered && <ChangeProfilePictureButton />}
    </Flex>
  );
}
