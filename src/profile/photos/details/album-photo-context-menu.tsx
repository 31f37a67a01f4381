/*
 * Offers what a member can do with the shown photo, depending on whether they own it and whether
 * it has an administration address. The buttons in the corner either report the photo through an
 * app command or open the menu as an overlay. The menu gets all it needs as props, among them the
 * callbacks that start the editing and update the albums. Deleting an album photo runs from the
 * menu through a confirmation to the server, and then back into the album info.
 */
import { deletePhoto } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { useConfirmDeleteDialog } from '#shell/overlays/confirm-delete-dialog.tsx';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { IconEdit, IconSettings, IconTrash } from '#ui/icons/icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { CircularIconButton, CircularMenuButton } from '../../view/circular-icon-button.tsx';
import type { UpdateAlbumInfo } from '../../view/profile-screen.ts';
import { useOverflowMenu } from '../../view/use-overflow-menu.ts';
import { type AlbumDetailPhoto, withoutPhotos } from '../album-info.ts';
import { ChangePictureEntry, DeletePictureEntry } from '../edit/picture-menu-entries.tsx';
import { useTrackImageDetail } from './track-image-detail.ts';

const texts = defineTexts({
  describe: {
    id: 'album.details.change-photo-description',
    de: 'Beschreibung bearbeiten',
    en: 'Edit description',
  },
  delete: { id: 'album.details.delete-photo', de: 'Foto löschen', en: 'Delete photo' },
  administrate: { id: 'album.details.administrate-photo', de: 'Foto administrieren', en: 'Administrate photo' },
  report: { id: 'album.details.report-photo', de: 'Foto melden', en: 'Report photo' },
  deleteHeadline: { id: 'album.details.delete-photo.confirm.headline', de: 'Foto löschen', en: 'Delete photo' },
  deleteQuestion: {
    id: 'album.details.delete-photo.confirm.text',
    de: 'Möchtest du das Foto wirklich aus deinen Alben löschen?',
    en: 'Do you really want to delete the photo from your albums?',
  },
});

interface PhotoMenuOptions {
  photo: AlbumDetailPhoto;
  /** Whether the menu changes the profile picture instead of deleting an album photo. */
  isProfilePicture: boolean;
  startEditing: () => void;
  updateAlbums: UpdateAlbumInfo;
  refetchAlbums: () => void;
}

/** Rendered outside the photo's components, so it can't use their contexts. */
function AlbumPhotoContextMenu(props: PhotoMenuOptions & ContextMenuAnchor) {
  // What is left after taking out the menu's own options is the anchor, which goes to ContextMenu
  // as it is.
  const { photo, isProfilePicture, startEditing, updateAlbums, refetchAlbums, ...anchor } = props;
  const i18n = useService($I18n);
  const track = useTrackImageDetail();
  const close = useCloseThisOverlay();
  const deleteAlbumPhoto = useDeleteAlbumPhoto(photo.id, updateAlbums, refetchAlbums);
  // A constant of its own stays narrowed to a string inside the click handler below, after the
  // check in the markup.
  const { administrationUrl } = photo;

  const describe = () => {
    track('ChangeDescription_Clicked');
    startEditing();
    close();
  };
  // The menu closes before the question appears, so the two overlays don't lie on top of each
  // other. The delete function has already captured its services and the photo id during the
  // render, so it doesn't need the menu to stay mounted.
  const askToDelete = () => {
    track('DeleteImage_Clicked');
    close();
    deleteAlbumPhoto();
  };
  const administrate = (url: string) => {
    track('AdministrateImage_Clicked');
    openInNewWindow(url);
  };
  const divider = <LineDivider className="my-tiny" />;
  // Ownership and administration are independent. An owner gets the description entry and then
  // either the two profile picture entries or the delete entry. The administration entry needs
  // just its address, and the divider above it belongs to the owner's part, because for others it
  // would be the first thing in the menu.
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      {photo.isOwner && (
        <>
          <ContextMenuEntry icon={IconEdit} text={i18n.format(texts.describe)} onClick={describe} />
          {divider}
          {isProfilePicture ? (
            <>
              <ChangePictureEntry />
              <DeletePictureEntry />
            </>
          ) : (
            <ContextMenuEntry icon={IconTrash} text={i18n.format(texts.delete)} onClick={askToDelete} />
          )}
          {administrationUrl && divider}
        </>
      )}
      {administrationUrl && (
        <ContextMenuEntry
          icon={IconSettings}
          text={i18n.format(texts.administrate)}
          onClick={() => administrate(administrationUrl)}
        />
      )}
    </ContextMenu>
  );
}

/** Returns a function that deletes the photo once the member has confirmed it. */
function useDeleteAlbumPhoto(photoId: string, updateAlbums: UpdateAlbumInfo, refetchAlbums: () => void): () => void {
  const i18n = useService($I18n);
  const { currentMv3Client } = useService($AuthenticatedClientService);
  const snackbars = useService($SnackbarService);
  const track = useTrackImageDetail();
  const confirmDelete = useConfirmDeleteDialog();
  // Runs on confirmation. A member who cancels the dialog leaves 'DeleteImage_Clicked' in the
  // tracking without 'DeleteImage_Confirmed'.
  const deleteNow = async () => {
    track('DeleteImage_Confirmed');
    const result = await currentMv3Client.mutateWithResultPromise(deletePhoto, { photoId });
    // There are three outcomes. Success takes the photo out of the local album info without
    // loading it again. An error result shows its message and reloads the albums, since it leaves
    // open what happened on the server. An answer of another type is a refusal, so the albums stay
    // as they are and a generic error appears.
    if (result.isOk() && result.value.__typename === 'DeleteAlbumPhotoSuccess') {
      updateAlbums(info => withoutPhotos(info, [photoId]));
    } else if (result.isError()) {
      snackbars.showChangeError(result.value);
      refetchAlbums(); // the photo may have been deleted nevertheless
    } else snackbars.showGenericError();
  };
  // Nothing is sent here. The returned function just opens the dialog, which gets deleteNow as its
  // confirm action.
  return () =>
    confirmDelete({
      headline: i18n.format(texts.deleteHeadline),
      text: i18n.format(texts.deleteQuestion),
      onConfirm: deleteNow,
    });
}

/**
 * Created once for the module, so that each render of the button refers to the same overlay.
 */
const albumPhotoContextMenuOverlay = new OverlayFactory(AlbumPhotoContextMenu);

interface OpenAlbumDetailsContextMenuProps extends PhotoMenuOptions {
  /** The nick of the photo's owner. */
  nick: string | undefined;
}

/** The buttons in the photo's upper right corner: report it, or open its menu. */
export const OpenAlbumDetailsContextMenu = namedObserver<OpenAlbumDetailsContextMenuProps>(
  'OpenAlbumDetailsContextMenu',
  ({ nick, ...options }) => {
    // The photo is read from options instead of being taken out of them, because the menu needs it
    // too. The nick is split off, as the menu has no use for it.
    const { photo } = options;
    const i18n = useService($I18n);
    const openApp = useOpenApp();
    const menu = useOverflowMenu(albumPhotoContextMenuOverlay, options);
    const report = (selectedUser: string) => openApp(reportCommand({ selectedPhotoId: photo.id, selectedUser }));
    // An owner sees just the menu button. Others see the report button as soon as the nick is
    // known, since the report command needs it, and the menu button next to it if the photo has an
    // administration address.
    return (
      <Flex position="absolute" top={4} right={4}>
        {!photo.isOwner && nick && (
          <CircularIconButton InnerIcon={IconReport} label={i18n.format(texts.report)} onPress={() => report(nick)} />
        )}
        {(photo.isOwner || photo.administrationUrl) && <CircularMenuButton {...menu} />}
      </Flex>
    );
  },
);
