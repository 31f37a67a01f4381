import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ChannelBackground } from '../background/channel-background.tsx';
import { $ActiveChannelService, type BotHistoryProps } from '../service-ids.ts';
import { type ChannelMessage, clientMessengerMessageType } from '../session/channel-message.ts';
import { ChatHistory } from './chat-history.tsx';

/** A bot speaks in the channel by whispers and notices, and in its conversation. */
function isTalkWith(botNick: string, message: ChannelMessage): boolean {
  return message.__typename === clientMessengerMessageType
    ? message.conversation.otherParticipants[0]?.nick === botNick
    : message.sender.nick === botNick;
}

/** What a bot has said to the member since they came into the channel, in the look of the channel. */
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
