import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ChannelBackground } from '../background/channel-background.tsx';
import { $ActiveChannelService, type BotHistoryProps } from '../service-ids.ts';
import { type ChannelMessage, clientMessengerMessageType } from '../session/channel-message.ts';
import { ChatHistory } from './chat-history.tsx';

/**
 * Whether a message belongs to the member's conversation with a bot. Bots use whispers and system messages in the
 * channel, and private messages in the messenger.
 */
function isTalkWith(botNick: string, message: ChannelMessage): boolean {
  return message.__typename === clientMessengerMessageType
    ? message.conversation.otherParticipants[0]?.nick === botNick
    : message.sender.nick === botNick;
}

/** The messages that a bot has sent to the member since they joined the channel, in the channel's layout. */
export const BotHistory = createInjectedComponent(
  { name: 'BotHistory', inject: { active: $ActiveChannelService }, props: declareProps<BotHistoryProps>() },
  function BotHistory({ active, botNick, children }) {
    const { activeChannel: channel } = active;
    if (!channel) return children;
    return (
      <ChannelBackground look={channel.groupInfo}>
        <FlexCol position="relative" flex={1} minHeight={0}>
          <ChatHistory
            key={`${channel.id} ${botNick}`}
            channel={channel}
            getMessages={({ botMessages }) => botMessages.messages.filter(message => isTalkWith(botNick, message))}
            canReply={false}
          />
        </FlexCol>
        {children}
      </ChannelBackground>
    );
  },
);
