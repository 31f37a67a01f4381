import { useRef } from 'react';
import { DisconnectedBanner } from '#shell/connection-banner/disconnected-banner.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { ChatHistory } from '../history/chat-history.tsx';
import { ChatInput } from '../input/chat-input.tsx';
import type { ChannelModel } from '../session/channel-model.ts';

const getMessages = (channel: ChannelModel) => channel.getMessages();

interface ChatViewProps {
  channel: ChannelModel;
  isInBackground: boolean;
}

/** The talk of a channel, and the line to join in. */
export function ChatView({ channel, isInBackground }: ChatViewProps) {
  const list = useRef<{ scrollToBottom(): void }>(null);
  return (
    <FlexCol position="relative" flex={1} minSize={0}>
      <TitleBar title={channel.name} bg={colorToRgba(channel.groupInfo.backgroundColor)} />
      <FlexCol position="relative" flex={1} minHeight={0}>
        <DisconnectedBanner />
        <ChatHistory
          key={channel.id}
          channel={channel}
          getMessages={getMessages}
          isInBackground={isInBackground}
          listRef={list}
        />
      </FlexCol>
      <FlexCol flexShrink={0}>
        <ChatInput channel={channel} messageWasSent={() => list.current?.scrollToBottom()} />
      </FlexCol>
    </FlexCol>
  );
}
