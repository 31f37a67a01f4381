import { deletePhotoAlbum } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useConfirmDeleteDialog } from '#shell/overlays/confirm-delete-dialog.tsx';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { IconTrash } from '#ui/icons/icons.ts';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AlbumTitlesEditor } from '../../edit/album-titles-editor.ts';
import { useProfileScreen } from '../../view/profile-screen.ts';
import { useOverflowMenu } from '../../view/use-overflow-menu.ts';

const texts = defineTexts({
  delete: { id: 'profile.edit.delete-album', de: 'Album löschen', en: 'Delete album' },
  headline: { id: 'profile.edit.delete-album.confirm.headline', de: 'Album löschen', en: 'Delete album' },
  question: {
    id: 'profile.edit.delete-album.confirm.text',
    de: 'Möchtest du dieses Album wirklich löschen?',
    en: 'Do you really want to delete this album?',
  },
});

interface AlbumMenuProps extends ContextMenuAnchor {
  albumId: string;
  deleteAlbum: () => void;
}

function AlbumMenu({ albumId: _albumId, deleteAlbum, ...anchor }: AlbumMenuProps) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  const confirmDelete = useConfirmDeleteDialog();
  const close = useCloseThisOverlay();
  const confirmAndDelete = () => {
    logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_DeleteAlbum');
    close();
    confirmDelete({
      headline: i18n.format(texts.headline),
      text: i18n.format(texts.question),
      onConfirm: deleteAlbum,
    });
  };
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      <ContextMenuEntry icon={IconTrash} text={i18n.format(texts.delete)} onClick={confirmAndDelete} />
    </ContextMenu>
  );
}

const albumMenu = new OverlayFactory(AlbumMenu, ({ albumId }) => albumId);

interface OpenEditAlbumContextMenuProps {
  albumId: string;
  editor: AlbumTitlesEditor;
}

export const OpenEditAlbumContextMenu = namedObserver<OpenEditAlbumContextMenuProps>(
  'OpenEditAlbumContextMenu',
  ({ albumId, editor }) => {
    const { currentMv3Client } = useService($AuthenticatedClientService);
    const snackbars = useService($SnackbarService);
    const { refetch } = useProfileScreen();
    const deleteAlbum = async () => {
      const result = await currentMv3Client.mutateWithResultPromise(deletePhotoAlbum, { albumId });
      if (result.isOk() && result.value.__typename === 'DeleteAlbumSuccess') editor.forget(albumId);
      else if (result.isError()) snackbars.showChangeError(result.value);
      else snackbars.showGenericError();
      refetch(); // also after a lost answer, to show whether the album was deleted
    };
    return <OverflowMenuButton {...useOverflowMenu(albumMenu, { albumId, deleteAlbum }, id => id === albumId)} />;
  },
);
