/*
 * Starts joins from list entries and tracks the one that is running. Both returned functions go
 * through `enter`, which logs the event, marks the id, waits for the join service, clears the
 * mark, reports the join to the list service and asks for an interstitial.
 */
import { useState } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $ChannelListService, $JoinChannelService } from '../../service-ids.ts';

/** Returns functions that join a channel from the list. `joiningId` is the id of the channel that is being joined. */
export function useChannelJoinActions(trackingContentType: string) {
  const joins = useService($JoinChannelService);
  const list = useService($ChannelListService);
  const ads = useService($AdsService);
  const logEvent = useLogEvent();
  const [joiningId, setJoiningId] = useState<string>();

  const enter = (id: string, join: () => Promise<boolean>) => {
    // Ignores further presses while a join of this component is pending. joiningId is local state,
    // so other entries do not see it.
    if (joiningId) return;
    runOnce(`join ${id}`, async () => {
      logEvent(trackingContentType, 'Channellist_ChannelEntered');
      setJoiningId(id);
      await join();
      setJoiningId(undefined);
      list.reportJoin();
      ads.showInterstitial();
    });
  };
  return {
    joiningId,
    // Takes the id of a channel, whereas joinChannelGroup takes that of a group. joiningId holds
    // whichever was passed.
    joinChannel: (id: string) =>
      enter(id, () =>
        joins.joinChannelById(id, {
          redirectToChannelOnSuccess: true,
          redirectToChannelListOnFail: true,
          mayJoinSubChannel: false,
        }),
      ),
    joinChannelGroup: ({ id, name }: { readonly id: string; readonly name: string }) =>
      enter(id, () => joins.joinChannelByGroupId(id, name)),
  };
}
