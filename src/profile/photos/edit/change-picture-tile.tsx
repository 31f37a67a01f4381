import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconChange } from '#ui/icons/profile-icons.ts';
import { $ProfilePictureUploadService } from '../../service-ids.ts';
import { PhotoButtonTile } from '../tiles/photo-button-tile.tsx';

const texts = defineTexts({
  change: { id: 'profile.edit.profile-picture.change', de: 'Bild ändern', en: 'Change picture' },
});

/** Shown next to the profile picture in the list of photos. */
export function ChangePictureTile() {
  const i18n = useService($I18n);
  const upload = useService($ProfilePictureUploadService);
  const logEvent = useLogEvent();
  const change = () => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_ChangeProfileImage');
    upload.selectAndUploadProfilePicture();
  };
  return <PhotoButtonTile icon={IconChange} text={i18n.format(texts.change)} onPress={change} />;
}
