/*
 * Shows one photo comment with its actions, which are offered both in a context menu and behind a
 * swipe. The list from listCommentActions feeds both, and both end in the same run function.
 * Removal goes through the remove function from the props, while reporting opens another app by a
 * command. The menu is a separate overlay that receives the actions and run as props.
 */
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $I18n } from '#core/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { type SwipeAction, SwipeableRow } from '#ui/gestures/swipeable-row.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { Text } from '#ui/text/text.tsx';
import { useOverflowMenu } from '../../view/use-overflow-menu.ts';
import type { AlbumDetailPhoto } from '../album-info.ts';
import { useTrackImageDetail } from '../details/track-image-detail.ts';
import { type CommentAction, listCommentActions } from './comment-actions.tsx';
import { PhotoCommentRow } from './photo-comment-row.tsx';
import type { PhotoComment, PhotoComments } from './use-photo-comments.ts';

/**
 * Besides the anchor, it carries what the overlay needs to act without access to the comment row.
 */
interface PhotoCommentContextMenuProps extends ContextMenuAnchor {
  commentId: string;
  actions: readonly CommentAction[];
  run: (action: CommentAction) => void;
}

/**
 * The commentId is taken out here only to keep it from reaching ContextMenu with the anchor props.
 * The overlay factory below reads it.
 */
function PhotoCommentContextMenu({ commentId: _id, actions, run, ...anchor }: PhotoCommentContextMenuProps) {
  const i18n = useService($I18n);
  const track = useTrackImageDetail();
  const close = useCloseThisOverlay();
  const choose = (action: CommentAction) => {
    track(action.report);
    // The promise of run isn't awaited, so the menu closes at once and doesn't wait for a removal
    // to finish.
    run(action);
    close();
  };
  // Each action yields an array of its own, so the repeated key "divider" is unique among its
  // siblings. The first action has no line above it.
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      {actions.map((action, index) => [
        index > 0 && <LineDivider key="divider" className="my-tiny" />,
        <ContextMenuEntry
          key={action.name}
          icon={action.icon}
          text={i18n.format(action.text)}
          onClick={() => choose(action)}
        />,
      ])}
    </ContextMenu>
  );
}

/**
 * The comment's id identifies the overlay, so that each row can tell its own menu from those of
 * other comments.
 */
const photoCommentContextMenuOverlay = new OverlayFactory(PhotoCommentContextMenu, ({ commentId }) => commentId);

interface PhotoCommentItemProps {
  photo: AlbumDetailPhoto;
  comment: PhotoComment;
  remove: PhotoComments['remove'];
}

/** A comment that the viewer can remove or report, by its menu or by swiping it aside. */
export const PhotoCommentItem = namedObserver<PhotoCommentItemProps>('PhotoCommentItem', props => {
  const { photo, comment, remove } = props;
  const i18n = useService($I18n);
  const users = useService($UserService);
  const openApp = useOpenApp();
  // An administration address on the photo marks the viewer as its administrator; only its
  // presence counts here.
  const actions = listCommentActions({
    isOwnComment: users.isCurrentUser(comment.sender.id),
    canAdministrate: Boolean(photo.administrationUrl),
    ownsPhoto: photo.isOwner,
  });

  /** Returns whether the comment was removed. If not, a swiped row slides back. */
  const run = async ({ name }: CommentAction) => {
    // The result of remove is passed on, because the swipe depends on it.
    if (name === 'remove') return remove(comment.id);
    // Reporting leaves the comment in place, hence the false below.
    openApp(reportCommand({ selectedPhotoCommentData: { photoId: photo.id, commentId: comment.id } }));
    return false;
  };
  // Passes undefined through, for a row with fewer than two actions.
  const toSwipeAction = (action: CommentAction | undefined): SwipeAction | undefined =>
    action && {
      backgroundColor: action.color,
      component: () => (
        <>
          <action.icon size="large" active />
          <Text type="tiny" bold>
            {i18n.format(action.swipeText)}
          </Text>
        </>
      ),
      // The callback takes the opposite of what run returns: a removed comment gives done(false),
      // while a reported one gives done(true) and the row slides back.
      onAction: done => run(action).then(hasGone => done(!hasGone)),
    };
  // With a single action, as for one's own comment, inner is undefined and the row has no
  // secondary action.
  const [outer, inner] = actions;
  // The last argument matches the id from the overlay factory, so the button looks active only for
  // this comment's menu.
  const menu = useOverflowMenu(
    photoCommentContextMenuOverlay,
    { commentId: comment.id, actions, run },
    id => id === comment.id,
  );
  return (
    <SwipeableRow
      swipeId={comment.id}
      rightActionPrimary={toSwipeAction(outer)}
      rightActionSecondary={toSwipeAction(inner)}
    >
      <ChevronMenuButton
        showContextMenu={menu.showOverflowMenu}
        isMenuActive={menu.isMenuActive}
        chevronBackgroundColor="transparent"
        position="bottom"
      >
        <PhotoCommentRow comment={comment} />
      </ChevronMenuButton>
    </SwipeableRow>
  );
});
