import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { $MessageLayoutSettingsService } from '#settings/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { DockedList, type DockedListHandle } from '#ui/lists/docked-list.tsx';
import type { HeldRow } from '#ui/lists/reading-place.ts';
import { SpokenLog } from '#ui/lists/spoken-log.tsx';
import { MessageRenderContext, useCreateMessageRenderConfig } from '../messages/message-render-config.ts';
import type { MessageRow } from '../messages/message-row.ts';
import { messageSizes } from '../messages/message-sizes.ts';
import { MessageView } from '../messages/message-view.tsx';
import { clientMessengerMessageType } from '../session/channel-message.ts';
import { ChatHistoryModel, type ChatHistoryProps, senderOf } from './chat-history-model.ts';
import { JumpToLatest } from './jump-to-latest.tsx';

/** The row that the member last read, by channel id. Only the latest channel is stored. */
const readingPlace = memberMemory(new Map<string, HeldRow>());

const drawRow = (row: MessageRow) => <MessageView row={row} />;

function describe({ message, text }: MessageRow): string {
  // The text of an action includes the nick.
  if (message.__typename === 'ChannelMsgAction') return FormattedText.asText(text);
  if (message.__typename !== clientMessengerMessageType)
    return `${senderOf(message).nick}: ${FormattedText.asText(text)}`;
  const { sender, content } = message.message;
  const messageText = FormattedText.read('formattedText' in content ? content.formattedText : undefined);
  return `${sender.nick}: ${FormattedText.asText(messageText)}`;
}

interface ChatHistoryViewProps extends ChatHistoryProps {
  readonly canReply?: boolean;
  readonly listRef?: Ref<Pick<DockedListHandle, 'scrollToBottom'>>;
}

/** The messages in a channel since the member joined it. */
export const ChatHistory = createInjectedComponent(
  {
    name: 'ChatHistory',
    model: ChatHistoryModel,
    inject: { layout: $MessageLayoutSettingsService },
    props: declareProps<ChatHistoryViewProps>(),
  },
  function ChatHistory({ model, layout, channel, canReply = true, listRef }) {
    const list = useRef<DockedListHandle>(null);
    useImperativeHandle(listRef, () => ({ scrollToBottom: () => list.current?.scrollToBottom() }), []);
    const config = useCreateMessageRenderConfig(channel.groupInfo, canReply);

    useLayoutEffect(
      () => () => {
        const place = list.current?.getPlace();
        readingPlace.clear();
        if (place) readingPlace.set(channel.id, place);
      },
      [channel.id],
    );

    return (
      <MessageRenderContext value={config}>
        <Box position="relative" flex={1} minHeight={0} style={messageSizes(layout)}>
          <DockedList
            key={layout.renderMode}
            ref={list}
            name="Channel history"
            items={model.rows}
            renderItem={drawRow}
            openMenu={({ message }) => config.presses.pressUser(senderOf(message).id, 'Channel')}
            initialPlace={readingPlace.get(channel.id)}
            onScrollToBottomStateChange={isAtEnd => model.onScrolledToEndChanged(isAtEnd)}
          />
          <SpokenLog name={channel.name} items={model.rows} describe={describe} />
          <JumpToLatest
            isVisible={!model.isScrolledToEnd}
            isOnDark={config.colors.isOnDark}
            onPress={() => list.current?.scrollToBottom()}
          />
        </Box>
      </MessageRenderContext>
    );
  },
);
