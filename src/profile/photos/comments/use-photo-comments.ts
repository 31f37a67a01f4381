import { useMemo } from 'react';
import { isUnanswered } from '#connection/client/call-errors.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { useGraphQlMutation } from '#connection/hooks/use-graphql-mutation.ts';
import { useLocalCacheQuery } from '#connection/hooks/use-local-cache-query.ts';
import { albumPhotoComments, deleteAlbumPhotoComment, sendAlbumPhotoComment } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { wordsOf, wordsOfFormatted } from '#core/formatted-text/words-of.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { $I18n } from '#core/service-ids.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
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

/**
 * Comments that may have arrived without an answer, by their photo and text. Each value contains the comments that were
 * on the photo before.
 */
const unanswered = memberMemory(new Map<string, readonly PhotoComment[]>());

/** Loads the comments on a photo, and adds and removes them. */
export function usePhotoComments(albumPhotoId: string): PhotoComments {
  const i18n = useService($I18n);
  const snackbars = useService($SnackbarService);
  const users = useService($UserService);
  const connection = useService($AuthenticatedClientService);
  const track = useTrackImageDetail();
  const pixelDensity = getPixelDensity();
  const { data, error, refetch, updateCache } = useLocalCacheQuery(albumPhotoComments, { albumPhotoId, pixelDensity });
  const comments = useMemo(() => data && onlyRecords(data), [data]);
  const [sendComment] = useGraphQlMutation(sendAlbumPhotoComment);
  const [deleteComment] = useGraphQlMutation(deleteAlbumPhotoComment);

  /** An answer may arrive when another photo is shown, whose comments must stay as they are. */
  const updateComments = useStableCallback(
    (photoId: string, change: (comments: readonly PhotoComment[]) => readonly PhotoComment[]) => {
      if (photoId === albumPhotoId) updateCache(current => [...change(onlyRecords(current ?? []))]);
    },
  );
  /** Loads the latest comments. Resolves to undefined if that fails. */
  const reload = async () => {
    const variables = { albumPhotoId, pixelDensity };
    const result = await connection.currentMv3Client.queryWithResultPromise(albumPhotoComments, variables, 'no-cache');
    if (!result.isOk()) return undefined;
    updateComments(albumPhotoId, () => result.value);
    return onlyRecords(result.value);
  };
  const hasArrived = (text: string, before: readonly PhotoComment[], after: readonly PhotoComment[]) =>
    after.some(
      ({ id, sender, text: arrived }) =>
        users.isCurrentUser(sender.id) &&
        !before.some(known => known.id === id) &&
        wordsOfFormatted(arrived) === wordsOf(text),
    );

  return {
    comments,
    hasFailed: Boolean(error) && !data,
    refetch,
    send: async text => {
      track('Comment_Send');
      const key = `${albumPhotoId} ${text}`;
      const before = unanswered.get(key);
      // The earlier comments must be known. Otherwise the new one couldn't be recognized if its answer is lost.
      const latest = before || !comments ? await reload() : comments;
      if (!latest) {
        snackbars.showGenericError();
        return false;
      }
      unanswered.delete(key);
      if (before && hasArrived(text, before, latest)) return true;
      const { data: answer, error } = await sendComment({ albumPhotoId, text, pixelDensity });
      if (answer?.__typename === 'AlbumPhotoComment') {
        updateComments(albumPhotoId, current => [...current, answer]);
        return true;
      }
      if (isUnanswered(error)) {
        if (hasArrived(text, latest, (await reload()) ?? [])) return true;
        if (!connection.dispose.disposed) unanswered.set(key, latest); // otherwise the next member would get it
      }
      if (answer?.__typename === 'CantCommentError') {
        const reason = i18n.format(cantCommentErrorText(answer.reason));
        snackbars.showErrorSnackbarWithDefaults({ text: reason, subtext: undefined });
      } else if (error) snackbars.showChangeError(error);
      else snackbars.showGenericError();
      return false;
    },
    remove: async albumPhotoCommentId => {
      const { data: answer, error } = await deleteComment({ albumPhotoId, albumPhotoCommentId });
      const left = isUnanswered(error) ? await reload() : undefined;
      const isRemoved = left
        ? left.every(({ id }) => id !== albumPhotoCommentId)
        : answer?.__typename === 'DeleteAlbumPhotoCommentSuccess';
      if (isRemoved) updateComments(albumPhotoId, current => current.filter(({ id }) => id !== albumPhotoCommentId));
      else snackbars.showGenericError();
      return isRemoved;
    },
  };
}
