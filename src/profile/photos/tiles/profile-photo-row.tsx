import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { ProfileAlbumInfo } from '../../view/profile-data.ts';
import { ChangePictureTile } from '../edit/change-picture-tile.tsx';
import { OpenEditProfilePictureContextMenu } from '../edit/profile-picture-menus.tsx';
import { photoTexts } from '../photo-texts.ts';
import { useOpenAlbumDetails } from '../use-open-album-details.ts';
import { PhotoRow } from './photo-row.tsx';
import { ThumbnailPhoto } from './thumbnail-photo.tsx';

interface ProfilePhotoRowProps {
  userId: string;
  photo: ProfileAlbumInfo['albumProfilePhoto'];
  editable: boolean;
}

/** The profile picture, as the first of a member's photos. */
export function ProfilePhotoRow({ userId, photo, editable }: ProfilePhotoRowProps) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  const openPhoto = useOpenAlbumDetails(userId);
  const open = (photoId: string) => {
    logEvent(AnalyticsCategory.ProfileProfileview, 'Albumtab_ImageClicked');
    openPhoto(photoId);
  };
  return (
    <FlexCol height={156}>
      <Flex flex={1} px="base" alignItems="center" justifyContent="space-between">
        <Text bold state="tertiary">
          {i18n.format(photoTexts.profilePicture)}
        </Text>
        {editable && photo && <OpenEditProfilePictureContextMenu />}
      </Flex>
      <PhotoRow>
        {photo && <ThumbnailPhoto photo={photo} onPress={() => open(photo.id)} />}
        {editable && <ChangePictureTile />}
      </PhotoRow>
    </FlexCol>
  );
}
