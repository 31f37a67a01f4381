/*
 * Chooses what the comments area shows for a photo: a failure notice, a loading sign, an empty
 * state or the list itself. Everything comes in through the props, and the comments are turned
 * into list items that carry their own divider rule. The checks run in that order, so a failure
 * wins over slow loading, and slow loading wins over an empty state kept from the photo before. A
 * short wait before the loading sign keeps quick loads from flickering.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { SwipeGroup } from '#ui/gestures/swipe-group.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { DockedList } from '#ui/lists/docked-list.tsx';
import noCommentsPicture from '#ui/pictures/profile/no-comments.svg';
import type { AlbumDetailPhoto } from '../album-info.ts';
import { PhotoCommentItem } from './photo-comment-item.tsx';
import type { PhotoComment, PhotoComments } from './use-photo-comments.ts';

const texts = defineTexts({
  headline: { id: 'album.details.noComment.headline', de: 'Schreib einen Kommentar', en: 'Leave a comment' },
  text: {
    id: 'album.details.noComment.text',
    de: 'Es gibt noch keine Kommentare. Schreib den ersten.',
    en: 'There are no comments yet. Leave the first one.',
  },
});

interface PhotoCommentsListProps {
  photo: AlbumDetailPhoto;
  state: PhotoComments;
}

interface CommentItem {
  readonly uniqueKey: string;
  readonly comment: PhotoComment;
  readonly isFirst: boolean;
}

/** Fills its positioned parent, and is scrolled to the newest comments at first. */
export function PhotoCommentsList({ photo, state }: PhotoCommentsListProps) {
  const { comments, hasFailed, refetch, remove } = state;
  // usePhotoComments builds a new remove on each render. Used directly, it would also renew
  // drawItem on each render.
  const removeComment = useStableCallback(remove);
  // Comments that aren't loaded yet give an empty list, not an error. The first item is marked
  // because each other item draws a divider above itself: three comments get two dividers.
  const items = useMemo(
    () => comments?.map((comment, index) => ({ uniqueKey: comment.id, comment, isFirst: index === 0 })) ?? [],
    [comments],
  );
  const drawItem = useCallback(
    ({ comment, isFirst }: CommentItem) => (
      <>
        {!isFirst && <LineDivider className="mx-small" />}
        <PhotoCommentItem photo={photo} comment={comment} remove={removeComment} />
      </>
    ),
    [photo, removeComment],
  );
  // A ref keeps the last known answer across renders. While comments is undefined it isn't
  // touched, so after a photo with 0 comments the next one starts with the empty state, and after
  // a photo with 4 it starts with the list.
  const wasEmpty = useRef(false);
  if (comments) wasEmpty.current = comments.length === 0;
  const isLate = useIsLate(comments === undefined);
  if (hasFailed) return <FailureNotice onRetry={refetch} />;
  if (isLate) return <CommentsLoading />;
  // Keeps the empty state while the member pages through photos without comments.
  if (wasEmpty.current) return <NoPhotoCommentsState />;
  // The key remounts the list for another photo, so that no scroll position is carried over.
  return (
    <SwipeGroup>
      <DockedList
        key={photo.id}
        name="Photo comments"
        items={items}
        renderItem={drawItem}
        estimatedItemSize={90}
        contentContainerStyle={{ padding: 0 }}
      />
    </SwipeGroup>
  );
}

/** Returns whether the comments take so long to load that a loading sign should be shown. */
function useIsLate(isLoading: boolean): boolean {
  const [isLate, setIsLate] = useState(false);
  // A load of 200 ms disposes the timer before it fires, so no sign appears. A load of 500 ms
  // shows the sign from about 300 ms on, until the cleanup resets it. Paging from one loading
  // photo to another keeps isLoading true, so the wait goes on instead of starting again.
  useEffect(() => {
    if (!isLoading) return;
    const wait = disposableTimeout(300, () => setIsLate(true));
    return () => {
      wait.dispose();
      setIsLate(false);
    };
  }, [isLoading]);
  return isLate;
}

function CommentsLoading() {
  return (
    <FlexCol size="full" placeItems="center">
      <ActivityIndicator color="accent" />
    </FlexCol>
  );
}

function NoPhotoCommentsState() {
  const i18n = useService($I18n);
  return (
    <FlexCol size="full" overflow="auto">
      <EmptyState
        image={noCommentsPicture}
        imageWidth={66}
        imageHeight={58}
        title={i18n.format(texts.headline)}
        description={i18n.format(texts.text)}
        py="none"
      />
    </FlexCol>
  );
}
