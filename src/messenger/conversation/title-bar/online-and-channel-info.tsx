import { useService } from '#core/container/container-context.ts';
import { useTimeText } from '#core/i18n/clock.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { formatMessageTimestamp } from '#core/i18n/message-time.ts';
import { $I18n } from '#core/service-ids.ts';
import { ChannelLink } from '#shell/channel-link/channel-link.tsx';
import { OnlineStatusDot, StatusDotSize } from '#ui/controls/badges.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { titlebarEvent } from '../../conversation-events.ts';

const texts = defineTexts({
  onlineIn: { id: 'TITLEBAR_ONLINE_CHANNEL', de: 'Online in ', en: 'Online in ' },
  online: { id: 'TITLEBAR_ONLINE_NO_CHANNEL', de: 'Online', en: 'Online' },
  lastOnline: { id: 'TITLEBAR_LAST_ONLINE', de: 'Zuletzt online {time}', en: 'Last online {time}' },
});

interface OnlineAndChannelInfoProps {
  user: {
    readonly isOnline?: boolean;
    readonly currentOnlineChannelName?: string | null;
    readonly lastOnlineTime?: string | null;
  };
}

const timeOptions = { alwaysShowTime: true, showTodayMoreSpecific: true, noUpperCase: true };

/** Shows the channel that a member is in, or when they were last online. */
export function OnlineAndChannelInfo({ user }: OnlineAndChannelInfoProps) {
  const i18n = useService($I18n);
  const { isOnline, currentOnlineChannelName: channel, lastOnlineTime } = user;
  if (isOnline) {
    return (
      <Flex alignItems="center" gap="tiny" minWidth={0}>
        <OnlineStatusDot size={StatusDotSize.SMALL} borderPreset="none" />
        <Text type="tiny" state="tertiary" numberOfLines={1}>
          {i18n.format(channel ? texts.onlineIn : texts.online)}
          {channel && (
            <ChannelLink
              name={channel}
              type="tiny"
              state={channel === '?' ? 'tertiary' : 'highlighted'}
              onPress={() => titlebarEvent.track('Titlebar_OnlineChannel')}
            />
          )}
        </Text>
      </Flex>
    );
  }
  return lastOnlineTime ? <LastOnline time={Number(lastOnlineTime)} /> : null;
}

function LastOnline({ time }: { time: number }) {
  const text = useTimeText(i18n =>
    i18n.format(texts.lastOnline, { time: formatMessageTimestamp(time, i18n, timeOptions) }),
  );
  return (
    <Text type="tiny" state="tertiary" numberOfLines={1}>
      {text}
    </Text>
  );
}
