/*
 * Loads the starred messages and shows them below dividers with their day. The messages are turned
 * into items, each item is drawn as a divider or an entry, and reaching the end of the list asks
 * the star service for more. A press on an entry is tracked, starts a trace and then either
 * updates the view that is already open or navigates to the conversation. The service's answer is
 * handed to the wrapper around the list, which can trigger another load.
 */
import { useEffect, useMemo } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { LineDividerWithText } from '#ui/classic/line-divider-with-text.tsx';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { DockedList } from '#ui/lists/docked-list.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { createDayLabels } from '../../conversation/history/day-labels.ts';
import { startMessageJump } from '../../conversation/message-jump.ts';
import { conversationOpenedTrace } from '../../conversation-events.ts';
import { $MessengerService, $StarMessageService, messengerViewId } from '../../service-ids.ts';
import type { StarredMessage } from '../../starred/star-message-service.ts';
import { messengerNavigation } from '../messenger-router.ts';
import { buildStarredItems, type StarredItem } from './starred-items.ts';
import { StarredMessageListEntry } from './starred-message-list-entry.tsx';

const markedMessagesEvent = createAnalyticsEvent(
  AnalyticsCategory.MessengerMarkedMessages,
  'MarkedMessages_MarkedMessagesOverview',
);

const texts = defineTexts({
  none: { id: 'messenger.starred.none', de: 'Keine markierten Nachrichten vorhanden.', en: 'No marked messages.' },
  howToStar: {
    id: 'messenger.starred.how-to',
    de: 'Über das Menü einer Nachricht kannst du sie markieren und hier wiederfinden.',
    en: 'Mark a message via its menu to find it here again.',
  },
});

/**
 * Shared by all renders, so the list gets the same style object each time.
 */
const noSidePadding = { paddingInline: 0 };

/** The list of starred messages from all conversations. */
export const StarredMessages = createInjectedComponent(
  {
    name: 'StarredMessages',
    inject: { i18n: $I18n, stars: $StarMessageService, messenger: $MessengerService, views: $ViewService },
  },
  function StarredMessages({ i18n, stars, messenger, views }) {
    // Undefined until the messages are loaded. A loaded list without messages is an empty array,
    // which is truthy, so the effect below doesn't load it again.
    const messages = stars.starredMessages?.messages;
    // biome-ignore lint/correctness/useExhaustiveDependencies: once loaded, the list is kept up to date by events
    useEffect(() => void (messages || stars.load()), [stars]);
    const navigate = messengerNavigation.useNavigate();
    // Keeps its identity between renders although it reads the current `messages`. `drawItem`
    // depends on it and would otherwise change with each render, and the rows with it.
    const open = useStableCallback((starred: StarredMessage) => {
      // The position in the event counts from 1: the first message gives
      // `MarkedMessagesOverview_ClickMessage1`. A message that is no longer in the list gives 0,
      // as `indexOf` returns -1.
      markedMessagesEvent.track(`MarkedMessagesOverview_ClickMessage${(messages ?? []).indexOf(starred) + 1}`);
      // Starts before the view changes, so that the trace covers the opening of the conversation.
      conversationOpenedTrace.start();
      const { conversation, message } = starred;
      // Both ways of opening get the same parameters. The jump is started anew for each press,
      // even if the same message is pressed again.
      const params = { conversationId: conversation.id, scrollToMessageId: message.id, jump: startMessageJump() };
      if (messenger.isMessageOpen(params)) {
        // If the message is already open next to the list, this adds no history entry.
        views.openView(
          messengerViewId.with(state => state.withConversation(params)),
          { locationUpdateMode: 'replace' },
        );
      } else {
        navigate('conversation', { params });
      }
    });
    // Stays undefined while there are no messages. The day labels are created anew for each
    // calculation, so they also follow a change of `i18n`.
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
        <AwaitAnswer answer={stars.answer} onRetry={() => stars.load()}>
          {items?.length ? (
            <DockedList
              name="starred messages"
              dock="top"
              items={items}
              renderItem={drawItem}
              onEndReached={() => stars.loadMore()}
              contentContainerStyle={noSidePadding}
            />
          ) : (
            <EmptyState
              title={i18n.format(texts.none)}
              description={i18n.format(texts.howToStar)}
              image={emptyPicture}
              imageWidth={69}
              imageHeight={63}
            />
          )}
        </AwaitAnswer>
      </FlexCol>
    );
  },
);
