import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useConfirmDeleteDialog } from '#shell/overlays/confirm-delete-dialog.tsx';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { IconTrash } from '#ui/icons/icons.ts';
import { IconCamera } from '#ui/icons/profile-icons.ts';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import { $ProfilePictureUploadService } from '../../service-ids.ts';

const texts = defineTexts({
  change: { id: 'profile.edit.picture.overflowMenu.change', de: 'Bild ändern', en: 'Change picture' },
  delete: { id: 'profile.edit.profile-picture.context-menu.delete', de: 'Bild löschen', en: 'Delete picture' },
  confirmHeadline: {
    id: 'profile.edit.profile-picture.context-menu.delete.confirm.headline',
    de: 'Bild löschen',
    en: 'Delete picture',
  },
  confirmText: {
    id: 'profile.edit.profile-picture.context-menu.delete.confirm.text',
    de: 'Möchtest du dein Profilbild wirklich löschen?',
    en: 'Do you really want to delete the profile picture?',
  },
});

/** Lets the member choose another profile picture. Closes the surrounding menu. */
export function ChangePictureEntry({ onUploadClick }: { onUploadClick?: () => void }) {
  const i18n = useService($I18n);
  const upload = useService($ProfilePictureUploadService);
  const close = useCloseThisOverlay();
  const change = () => {
    upload.selectAndUploadProfilePicture({ onUploadClick });
    close();
  };
  return <ContextMenuEntry icon={IconCamera} text={i18n.format(texts.change)} onClick={change} />;
}

/** Deletes the profile picture. Closes the surrounding menu. */
export function DeletePictureEntry() {
  const i18n = useService($I18n);
  const upload = useService($ProfilePictureUploadService);
  const confirmDelete = useConfirmDeleteDialog();
  const logEvent = useLogEvent();
  const close = useCloseThisOverlay();
  const confirmAndDelete = () => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_DeleteProfilePicture');
    close();
    confirmDelete({
      headline: i18n.format(texts.confirmHeadline),
      text: i18n.format(texts.confirmText),
      onConfirm: () => upload.deleteProfilePicture(),
    });
  };
  return <ContextMenuEntry icon={IconTrash} text={i18n.format(texts.delete)} onClick={confirmAndDelete} />;
}
