import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { canSendImages } from '#connection/operations/messenger.ts';

/** Whether the member wants to see what somebody sends. Their own pictures need no permission. */
export function useCanShowPictures(senderId: string | undefined, isAlwaysShown: boolean): boolean {
  const { data } = useGraphQlQuery(canSendImages, { userId: senderId ?? '' }, 'cache-only', {
    skip: isAlwaysShown || !senderId,
  });
  return isAlwaysShown || Boolean(data?.canSendImages);
}
