import { deletePhoto } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useConfirmDeleteDialog } from '#shell/overlays/confirm-delete-dialog.tsx';
import { IconTrash } from '#ui/icons/icons.ts';
import errorPicture from '#ui/pictures/error.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AlbumTitlesEditor } from '../../edit/album-titles-editor.ts';
import { useProfileScreen } from '../../view/profile-screen.ts';
import { withoutPhotos } from '../album-info.ts';

const texts = defineTexts({
  headline: { id: 'profile.delete-photos.confirm.headline', de: 'Auswahl löschen', en: 'Delete selection' },
  question: {
    id: 'profile.delete-photos.confirm.text',
    de: 'Möchtest du die Auswahl wirklich löschen?',
    en: 'Do you really want to delete the selection?',
  },
  failed: { id: 'profile.edit.photo-delete-failed-snackbar.text', de: 'Löschen fehlgeschlagen', en: 'Delete failed' },
  failedCount: {
    id: 'profile.edit.photo-delete-failed-snackbar.subtext',
    de: '{notDeletedCount} / {allCount} Bilder nicht gelöscht',
    en: '{notDeletedCount} / {allCount} photos not deleted',
  },
});

/** Deletes the selected photos. They disappear immediately, and reappear if the service doesn't delete them. */
export function DeleteSelectedPhotosButton({ editor }: { editor: AlbumTitlesEditor }) {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const { currentMv3Client } = useService($AuthenticatedClientService);
  const logEvent = useLogEvent();
  const confirmDelete = useConfirmDeleteDialog();
  const { updateAlbums, refetch } = useProfileScreen();

  const deletePhotos = async () => {
    const photoIds = [...editor.selectedPhotoIds];
    updateAlbums(info => withoutPhotos(info, photoIds));
    editor.clearSelection();
    const results = await Promise.all(
      photoIds.map(photoId => currentMv3Client.mutateWithResultPromise(deletePhoto, { photoId })),
    );
    const isDeleted = (result: (typeof results)[number]) =>
      result.isOk() && result.value.__typename === 'DeleteAlbumPhotoSuccess';
    const notDeletedCount = results.filter(result => !isDeleted(result)).length;
    if (notDeletedCount === 0) return;
    refetch();
    snackbars.showSnackbar({
      type: 'delete-photo',
      text: i18n.format(texts.failed),
      subtext: i18n.format(texts.failedCount, { notDeletedCount, allCount: photoIds.length }),
      adornment: errorPicture,
    });
  };
  const confirmAndDelete = () => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_DeleteImage');
    confirmDelete({
      headline: i18n.format(texts.headline),
      text: i18n.format(texts.question),
      onConfirm: deletePhotos,
    });
  };
  return <IconTrash size="large" ariaLabel={i18n.format(texts.headline)} onPress={confirmAndDelete} />;
}
