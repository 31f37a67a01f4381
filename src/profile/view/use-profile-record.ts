import { useEffect } from 'react';
import { skip } from 'rxjs';
import { useSyncedCacheQuery } from '#connection/hooks/use-synced-cache-query.ts';
import { UserNickFragmentDoc } from '#connection/operations/fragments/users.generated.ts';
import { getUserForProfile } from '#connection/operations/profile.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { deepMerge } from '#core/foundation/deep-merge.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/**
 * Loads the service's record of a member. It isn't stored in the cache, but takes over new nicks from there, because
 * many commands name the member by their nick.
 */
export function useProfileRecord(userId: string) {
  const { currentClient } = useService($AuthenticatedClientService);
  const answer = useSyncedCacheQuery(getUserForProfile, { userId, pixelDensity: getPixelDensity() });
  const changeNick = useStableCallback((nick: string) =>
    answer.updateCache(current => deepMerge(current, { user: { user: { nick } } })),
  );
  useEffect(() => {
    const nicks = currentClient.watchFragment({
      fragment: UserNickFragmentDoc,
      from: { __typename: 'User', id: userId },
    });
    // The first one is skipped, because it is older than the record.
    const subscription = nicks.pipe(skip(1)).subscribe(({ data }) => data.nick && changeNick(data.nick));
    return () => subscription.unsubscribe();
  }, [currentClient, userId, changeNick]);
  return answer;
}
