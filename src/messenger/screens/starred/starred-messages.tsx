import { useEffect, useMemo } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { LineDividerWithText } from '#ui/classic/line-divider-with-text.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { DockedList } from '#ui/lists/docked-list.tsx';
import { createDayLabels } from '../../conversation/history/day-labels.ts';
import { conversationOpenedTrace } from '../../conversation-events.ts';
import { $StarMessageService } from '../../service-ids.ts';
import type { StarredMessage } from '../../starred/star-message-service.ts';
import { messengerNavigation } from '../messenger-navigation.ts';
import { markedMessagesEvent } from './starred-events.ts';
import { buildStarredItems, type StarredItem } from './starred-items.ts';
import { StarredMessageListEntry } from './starred-message-list-entry.tsx';

const noSidePadding = { paddingInline: 0 };

/** What the member wanted to find again, from all conversations. */
export const StarredMessages = createInjectedComponent(
  { name: 'StarredMessages', inject: { i18n: $I18n, stars: $StarMessageService } },
  function StarredMessages({ i18n, stars }) {
    const messages = stars.starredMessages?.messages;
    // biome-ignore lint/correctness/useExhaustiveDependencies: once known, the list is kept current by events
    useEffect(() => void (messages || stars.load()), [stars]);
    const navigate = messengerNavigation.useNavigate();
    const open = useStableCallback((starred: StarredMessage) => {
      markedMessagesEvent.track(`MarkedMessagesOverview_ClickMessage${(messages ?? []).indexOf(starred) + 1}`);
      conversationOpenedTrace.start();
      const { conversation, message } = starred;
      navigate('conversation', { params: { conversationId: conversation.id, scrollToMessageId: message.id } });
    });
    const items = useMemo(() => messages && buildStarredItems(messages, createDayLabels(i18n)), [messages, i18n]);
    const drawItem = useMemo(
      () => (item: StarredItem) =>
        item.type === 'divider' ? (
          <LineDividerWithText text={item.text} lineStyle="none" />
        ) : (
          <StarredMessageListEntry starred={item.starred} onPress={open} />
        ),
      [open],
    );
    return (
      <FlexCol position="relative" flex={1} minHeight={0} bg="contentBg">
        {items && (
          <DockedList
            name="starred messages"
            dock="top"
            items={items}
            renderItem={drawItem}
            onEndReached={() => stars.loadMore()}
            contentContainerStyle={noSidePadding}
          />
        )}
      </FlexCol>
    );
  },
);
