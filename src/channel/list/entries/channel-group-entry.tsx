import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { channelGroupSubline } from './channel-group-subline.ts';
import { ChannelListItem } from './channel-list-item.tsx';
import type { ChannelGroupRow } from './channel-list-row.ts';
import { useExpansion } from './expanded-groups.tsx';
import { useChannelJoinActions } from './use-channel-join-actions.ts';

export interface EntryOptions {
  /** The name of the list in analytics. */
  readonly trackingContentType: string;
  readonly shouldUseShortDescription?: boolean;
  /** Called with the name of the channel or room that was pressed. */
  readonly onChannelSelected?: (name: string) => void;
}

interface ChannelGroupEntryProps
  extends EntryOptions,
    Pick<ChannelGroupRow, 'channelGroup' | 'userCount' | 'isLast' | 'size'> {
  /** Key for remembering whether the rooms are visible. */
  readonly expansionKey: string;
}

/** A channel and, if there are several, its rooms. */
export const ChannelGroupEntry = createInjectedComponent(
  { name: 'ChannelGroupEntry', inject: { i18n: $I18n }, props: declareProps<ChannelGroupEntryProps>() },
  function ChannelGroupEntry({ i18n, channelGroup, userCount, isLast, size, expansionKey, ...options }) {
    const { trackingContentType, shouldUseShortDescription = false, onChannelSelected } = options;
    const logEvent = useLogEvent();
    const { joiningId, joinChannel, joinChannelGroup } = useChannelJoinActions(trackingContentType);
    const expansion = useExpansion(expansionKey);
    const { info, channels } = channelGroup;
    const isExpanded = expansion.isExpanded && channels.length > 1;
    const toggle = () => {
      if (!isExpanded) logEvent(trackingContentType, 'Channellist_SubChannelViewed');
      expansion.toggle();
    };
    return (
      <>
        <ChannelListItem
          channel={channelGroup}
          info={info}
          userCount={userCount}
          size={size}
          isLast={isLast && !isExpanded}
          subline={channelGroupSubline(info, i18n, shouldUseShortDescription)}
          isJoining={joiningId === channelGroup.id}
          onPress={() => {
            joinChannelGroup(channelGroup);
            onChannelSelected?.(channelGroup.name);
          }}
          isExpanded={isExpanded}
          onToggle={channels.length > 1 ? toggle : undefined}
        />
        {isExpanded &&
          channels.map((channel, index) => (
            <ChannelListItem
              key={channel.id}
              channel={channel}
              info={info}
              userCount={channel.onlineUserCount}
              size="condensed"
              isLast={isLast && index === channels.length - 1}
              isJoining={joiningId === channel.id}
              onPress={() => {
                joinChannel(channel.id);
                onChannelSelected?.(channel.name);
              }}
              isRoom
            />
          ))}
      </>
    );
  },
);
