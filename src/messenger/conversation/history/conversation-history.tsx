import type { ReactNode, Ref } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { DockedList, type DockedListHandle } from '#ui/lists/docked-list.tsx';
import { ConversationHistoryModel, type ConversationHistoryProps } from './conversation-history-model.ts';
import type { HistoryItem } from './history-items.ts';
import { HistoryRow } from './history-row.tsx';

interface HistoryViewProps extends ConversationHistoryProps {
  listRef: Ref<DockedListHandle>;
  isLoading: boolean;
  fetchMoreMessages: () => void;
  /** Above the first message, once nothing older can come. */
  header?: ReactNode;
  footer?: ReactNode;
}

const drawRow = (item: HistoryItem) => <HistoryRow item={item} />;
const sides = { paddingInline: 0 };

function HistorySpinner() {
  return (
    <Flex justifyContent="center" py="small">
      <ActivityIndicator size="small" color="accent" />
    </Flex>
  );
}

/** What two members have written to each other. */
export const ConversationHistory = createInjectedComponent(
  { name: 'ConversationHistory', model: ConversationHistoryModel, props: declareProps<HistoryViewProps>() },
  function ConversationHistory({ model, listRef, isLoading, fetchMoreMessages, header, footer }) {
    return (
      <DockedList
        ref={listRef}
        name="conversation"
        items={model.conversationItems}
        renderItem={drawRow}
        estimatedItemSize={80}
        initialScrollToUniqueKey={model.initialKey}
        onEndReached={fetchMoreMessages}
        onScrollToBottomStateChange={isAtBottom => model.state.setScrolledToBottom(isAtBottom)}
        header={isLoading ? <HistorySpinner /> : header}
        footer={footer}
        contentContainerStyle={sides}
      />
    );
  },
);
