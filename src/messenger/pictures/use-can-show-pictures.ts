import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { canSendImages } from '#connection/operations/messenger.ts';

/** Returns true if the member has allowed pictures from the sender, or if no permission is needed. */
export function useCanShowPictures(senderId: string | undefined, isAlwaysShown: boolean): boolean {
  const { data } = useGraphQlQuery(canSendImages, { userId: senderId ?? '' }, 'cache-first', {
    skip: isAlwaysShown || !senderId,
  });
  return isAlwaysShown || Boolean(data?.canSendImages);
}
