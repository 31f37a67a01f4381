import { useMemo } from 'react';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { useLocalCacheQuery } from '#connection/hooks/use-local-cache-query.ts';
import { albumPhotoComments, deleteAlbumPhotoComment, sendAlbumPhotoComment } from '#connection/operations/albums.ts';
import { useService } from '#core/container/container-context.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { $I18n } from '#core/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { useTrackImageDetail } from '../details/track-image-detail.ts';
import { cantCommentErrorText } from './cant-comment-error-text.ts';

export type PhotoComment = PrimaryDataOf<typeof albumPhotoComments>[number];

export interface PhotoComments {
  /** Undefined until the comments are loaded. */
  readonly comments: readonly PhotoComment[] | undefined;
  readonly hasFailed: boolean;
  readonly refetch: () => void;
  /** Resolves to true if the comment was accepted. Otherwise it shows the reason. */
  readonly send: (text: string) => Promise<boolean>;
  readonly remove: (commentId: string) => Promise<boolean>;
}

/** Loads the comments on a photo, and adds and removes them. */
export function usePhotoComments(albumPhotoId: string): PhotoComments {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const track = useTrackImageDetail();
  const pixelDensity = getPixelDensity();
  const { data, error, refetch, updateCache } = useLocalCacheQuery(albumPhotoComments, { albumPhotoId, pixelDensity });
  const [sendComment] = useGraphQlMutation(sendAlbumPhotoComment);
  const [deleteComment] = useGraphQlMutation(deleteAlbumPhotoComment);

  return {
    comments: useMemo(() => data && onlyRecords(data), [data]),
    hasFailed: Boolean(error) && !data,
    refetch,
    send: async text => {
      track('Comment_Send');
      const { data: answer, error } = await sendComment({ albumPhotoId, text, pixelDensity });
      if (answer?.__typename === 'AlbumPhotoComment') {
        updateCache((current = []) => [...current, answer]);
        return true;
      }
      if (answer?.__typename === 'CantCommentError') {
        const reason = i18n.format(cantCommentErrorText(answer.reason));
        snackbars.showErrorSnackbarWithDefaults({ text: reason, subtext: undefined });
      } else if (error) snackbars.showChangeError(error);
      else snackbars.showGenericError();
      return false;
    },
    remove: async albumPhotoCommentId => {
      const { data: answer } = await deleteComment({ albumPhotoId, albumPhotoCommentId });
      const isRemoved = answer?.__typename === 'DeleteAlbumPhotoCommentSuccess';
      if (isRemoved) updateCache((current = []) => current.filter(comment => comment?.id !== albumPhotoCommentId));
      else snackbars.showGenericError();
      return isRemoved;
    },
  };
}
