import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { getProfilePictureUrls } from '#connection/operations/albums.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { CircularMenuButton } from '../../view/circular-icon-button.tsx';
import { useOverflowMenu } from '../../view/use-overflow-menu.ts';
import { ChangePictureEntry, DeletePictureEntry } from './picture-menu-entries.tsx';

interface PictureMenuProps extends ContextMenuAnchor {
  userId: string;
}

function EditProfilePictureOverflowMenu({ userId, ...anchor }: PictureMenuProps) {
  const close = useCloseThisOverlay();
  const logEvent = useLogEvent();
  // The picture next to the menu has already loaded this query.
  const { data: user, loading } = useGraphQlQuery(getProfilePictureUrls, { userId }, 'cache-only');
  const hasPicture = !loading && (user?.profilePicture.exists ?? true);
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      <ChangePictureEntry
        onUploadClick={() => logEvent('OwnProfileView_ProfileEdit', 'ProfileEdit_ChangeProfileImage')}
      />
      {hasPicture && (
        <>
          <LineDivider className="my-tiny" />
          <DeletePictureEntry />
        </>
      )}
    </ContextMenu>
  );
}

const pictureMenu = new OverlayFactory(EditProfilePictureOverflowMenu);

interface ProfilePictureMenuButtonProps {
  userId: string;
  /** Whether the button is on the picture instead of in a title bar. */
  isOnPicture?: boolean;
}

/** Opens the menu of the member's own profile picture. */
export const ProfilePictureMenuButton = namedObserver<ProfilePictureMenuButtonProps>(
  'ProfilePictureMenuButton',
  ({ userId, isOnPicture }) => {
    const menu = useOverflowMenu(pictureMenu, { userId });
    return isOnPicture ? <CircularMenuButton {...menu} /> : <OverflowMenuButton {...menu} />;
  },
);

function DeletePictureMenu(anchor: ContextMenuAnchor) {
  return (
    <ContextMenu {...anchor} closeContextMenu={useCloseThisOverlay()}>
      <DeletePictureEntry />
    </ContextMenu>
  );
}

const deletePictureMenu = new OverlayFactory(DeletePictureMenu);

/** The menu next to the picture in the list of photos, where a tile already offers to change it. */
export const OpenEditProfilePictureContextMenu = namedObserver('OpenEditProfilePictureContextMenu', () => (
  <OverflowMenuButton {...useOverflowMenu(deletePictureMenu, {})} />
));
