/*
 * Loads the channels with games and decides what the tab shows: a placeholder while loading or
 * after a failure, the hidden state, or the list. useLiveChannelList supplies the data, and
 * ListOrPlaceholder calls the render function only once there is some. The top channels and
 * readable groups of the answer then go to GameChannelList together with the measured width.
 */
import { useEffect, useState } from 'react';
import { getGameChannels } from '#connection/operations/channel-list.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useWidth } from '#ui/layout/measure.tsx';
import { $ChannelListService } from '../../service-ids.ts';
import { readableGroups } from '../entries/channel-records.ts';
import { ListOrPlaceholder } from '../entries/list-or-placeholder.tsx';
import { useLiveChannelList } from '../refresh/live-channel-list.ts';
import { useRefetchAfter } from '../refresh/use-refetch-after.ts';
import { GameChannelList } from './game-channel-list.tsx';
import { GamesHiddenState } from './games-hidden-state.tsx';

const trackingContentType = 'ChannelSelection_Games';

/** The tab with the channels in which games are played. */
export const GamesTab = createInjectedComponent(
  { name: 'GamesTab', inject: { service: $ChannelListService }, props: declareProps<{ readonly tab: number }>() },
  function GamesTab({ service, tab }) {
    const { bind, width } = useWidth();
    const logEvent = useLogEvent();
    useEffect(() => logEvent(trackingContentType, 'Gamelist_Opened'), [logEvent]);
    const list = useLiveChannelList({
      operation: getGameChannels,
      variables: { groupAmount: 100, pixelDensity: getPixelDensity() },
      // The same groups are picked for rendering below, so the live list and the rows deal with
      // the same set.
      groupsOf: ({ all }) => readableGroups(all?.channelGroups),
      // Passed as a function, so that the current visibility can be asked for at any time after
      // rendering.
      isActive: () => service.isTabVisible(tab),
    });
    // A change of the categories can bring games back, so the answer is fetched again.
    useRefetchAfter(list, service.onCategoriesChanged);
    // Kept here so that the choice survives if GameChannelList is unmounted, for example while the
    // width is 0.
    const [showsEmptyGroups, setShowsEmptyGroups] = useState(false);
    return (
      <FlexCol {...bind} flex={1} minSize={0}>
        <ListOrPlaceholder list={list}>
          {answer => {
            // Drops missing entries and those without games or a group. An empty games array is
            // truthy, so such a channel stays and becomes a card without icons.
            const top = answer.top.filter(channel => channel?.games && channel.group);
            const groups = readableGroups(answer.all?.channelGroups);
            // Checked before the width, so the hidden state does not wait for a measurement.
            if (top.length + groups.length === 0) return <GamesHiddenState />;
            // A width of 0 would give cards a negative size: (0 - 2 * 16) / 1 = -32 px.
            return (
              width > 0 && (
                <GameChannelList
                  {...{ list, top, groups, width, showsEmptyGroups, trackingContentType }}
                  onToggleEmptyGroups={() => setShowsEmptyGroups(!showsEmptyGroups)}
                />
              )
            );
          }}
        </ListOrPlaceholder>
      </FlexCol>
    );
  },
);
