/*
 * Renders the scrollable message list of one conversation and, beside it, a log for which each
 * message is described as text. The rows and the divider to open at come from the model, and the
 * stored position decides whether the list opens there or where the member left it. The
 * surrounding element handles the swipe that quotes a message, while the parent can reach the list
 * through a narrow ref.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { $I18n } from '#core/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { IconReply } from '#ui/icons/messenger-icons.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { DockedList, type DockedListHandle } from '#ui/lists/docked-list.tsx';
import { SpokenLog } from '#ui/lists/spoken-log.tsx';
import type { Message } from '../../cache/records.ts';
import { describeMessage } from '../../receiving/message-notifications.ts';
import { useQuoteSwipe } from '../rows/use-quote-swipe.ts';
import { ConversationHistoryModel, type ConversationHistoryProps } from './conversation-history-model.ts';
import type { HistoryItem } from './history-items.ts';
import { HistoryRow } from './history-row.tsx';
import { useStoredPosition } from './stored-position.ts';

interface HistoryViewProps extends ConversationHistoryProps {
  /**
   * The parent gets a single method of the list, so it can't depend on the rest of the handle.
   */
  listRef: Ref<Pick<DockedListHandle, 'scrollToBottom'>>;
  isLoading: boolean;
  fetchMoreMessages: () => void;
  onScrollToBottomStateChange: (isAtBottom: boolean) => void;
  onQuote: (messageId: string) => void;
  /** Shown above the very first message. */
  header: ReactNode;
  footer: ReactNode;
  /** Space for a bar at the lower edge, in px. */
  marginBottom: number;
}

/**
 * Defined outside the component, like the style below, so that the list gets the same objects on
 * each render.
 */
const drawRow = (item: HistoryItem) => <HistoryRow item={item} />;
/** Lets the rows handle horizontal swipes. */
const content = { paddingInline: 0, touchAction: 'pan-y' };

export function HistorySpinner() {
  return (
    <Flex justifyContent="center" py="small">
      <ActivityIndicator size="small" color="accent" />
    </Flex>
  );
}

/** The scrollable list of a conversation's messages. */
export const ConversationHistory = createInjectedComponent(
  {
    name: 'ConversationHistory',
    model: ConversationHistoryModel,
    inject: { i18n: $I18n },
    props: declareProps<HistoryViewProps>(),
  },
  function ConversationHistory({ model, i18n, listRef, isLoading, fetchMoreMessages, onQuote, ...props }) {
    const list = useRef<DockedListHandle>(null);
    // The list is looked up at the time of the call, so the empty dependency array is fine.
    // Without a mounted list, the call does nothing.
    useImperativeHandle(listRef, () => ({ scrollToBottom: () => list.current?.scrollToBottom() }), []);
    const quoteIcon = useRef<HTMLDivElement>(null);
    // There are three cases: undefined opens at the chosen message or else the divider, an object
    // without a row opens at the divider, and an object with a row restores that row and passes no
    // key.
    const kept = useStoredPosition(model.name, list, model.conversationItems);
    // A conversation that was left at its end opens at the messages since then, but not at the chosen message again.
    const initialKey = (kept ? undefined : props.scrollToMessageId) ?? model.initialDivider;
    // Held back while older messages exist, because the first loaded row isn't the start of the
    // conversation yet.
    const wholeHeader = model.hasOlderMessages ? undefined : props.header;
    // Rows of other types, and messages without a description, give undefined.
    const describe = (item: HistoryItem) => {
      const text = item.type === 'message' && describeMessage(i18n, item.message.content as Message['content']);
      return text ? FormattedText.asText(text) : undefined;
    };
    return (
      <div {...useQuoteSwipe(quoteIcon, onQuote)}>
        <div ref={quoteIcon} className="Mur-QuoteSwipeIcon" aria-hidden>
          <IconReply size="large" />
        </div>
        <DockedList
          ref={list}
          name="conversation"
          items={model.conversationItems}
          renderItem={drawRow}
          estimatedItemSize={80}
          initialScrollToUniqueKey={kept?.row ? undefined : initialKey}
          initialPlace={kept?.row}
          onEndReached={fetchMoreMessages}
          onScrollToBottomStateChange={props.onScrollToBottomStateChange}
          header={isLoading ? <HistorySpinner /> : wholeHeader}
          footer={props.footer}
          wrapperStyle={{ bottom: props.marginBottom }}
          contentContainerStyle={content}
        />
        <SpokenLog name={props.partner.nick} items={model.messages} describe={describe} />
      </div>
    );
  },
);
