/*
 * Shows a short preview of the messenger on the dashboard: a title, a card with up to five
 * conversations and a button for the whole messenger. Rows come from the messenger list service,
 * and its overview query decides whether a skeleton is shown in their place. Pressing a row opens
 * that conversation as an overlay, while the button opens the messenger as a normal view. Both log
 * an analytics event first.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { SwipeGroup } from '#ui/gestures/swipe-group.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { Text } from '#ui/text/text.tsx';
import { ConversationListSkeleton } from '../overview/conversation-list-skeleton.tsx';
import { ListEntryColorsContext } from '../overview/row/list-entry-colors.ts';
import { MessengerListEntry } from '../overview/row/messenger-list-entry.tsx';
import { $MessengerListService, type DashboardMessengerListElementProps, messengerViewId } from '../service-ids.ts';

const texts = defineTexts({
  title: { id: 'dashboard.messenger.title', de: 'Deine Nachrichten', en: 'Your messages' },
  open: { id: 'dashboard.messenger.button', de: 'Messenger öffnen', en: 'Open messenger' },
});

/**
 * Also the number of skeleton rows, so the card doesn't change its row count when a full list
 * arrives.
 */
const SHOWN_CONVERSATIONS = 5;
/**
 * Defined outside the component so that the context value stays the same object on each render,
 * which spares its consumers needless updates.
 */
const rowColors = { backgroundColor: 'contentLightBg' };

/** The latest conversations, shown on the dashboard. */
export const DashboardMessengerListElement = createInjectedComponent(
  {
    name: 'DashboardMessengerListElement',
    inject: { i18n: $I18n, lists: $MessengerListService, views: $ViewService },
    props: declareProps<DashboardMessengerListElementProps>(),
  },
  function DashboardMessengerListElement({ i18n, lists, views, layout }) {
    const logEvent = useLogEvent();
    const isDesktop = layout === 'desktop';
    // Keeps the order of the service. With three conversations, all three are shown.
    const entries = lists.overviewConversations.slice(0, SHOWN_CONVERSATIONS);
    // Only the first fetch shows the skeleton. Later fetches leave the existing rows in place.
    const isLoading = lists.messengerOverviewQuery.fetchStatus === 'initiallyFetching';
    // Passed to each row, so its identity should not change when this component renders again.
    const openConversation = useStableCallback((conversationId: string) => {
      logEvent('Dashboard_Messages', 'Conversation_Clicked');
      views.openViewAsOverlay(
        messengerViewId.with(state => state.withConversation({ conversationId, initialView: true })),
      );
    });
    const openMessenger = () => {
      logEvent('Dashboard_Messages', 'OpenMessenger_Clicked');
      views.openView(messengerViewId);
    };
    // If nothing is loading and there are no conversations, the card is left out, but the title
    // and the button remain. The last row has no divider: with five entries that is index 4.
    return (
      <FlexCol width="full" gap="small">
        <Flex px={isDesktop ? undefined : 'base'}>
          <Text type="tiny" state="tertiary" bold>
            {i18n.format(texts.title).toUpperCase()}
          </Text>
        </Flex>
        {(isLoading || entries.length > 0) && (
          <FlexCol
            bg="contentLightBg"
            shadow="Shadow1"
            overflow="hidden"
            borderRadius={isDesktop ? 'large' : undefined}
            py={isDesktop ? 'small' : undefined}
          >
            {isLoading ? (
              <ConversationListSkeleton amount={SHOWN_CONVERSATIONS} />
            ) : (
              <ListEntryColorsContext value={rowColors}>
                <SwipeGroup>
                  {entries.map((entry, index) => (
                    <MessengerListEntry
                      key={entry.conversationId}
                      entry={entry}
                      openConversation={openConversation}
                      hideDivider={index === entries.length - 1}
                    />
                  ))}
                </SwipeGroup>
              </ListEntryColorsContext>
            )}
          </FlexCol>
        )}
        <Flex justifyContent="center">
          <TextPillButton text={i18n.format(texts.open)} onPress={openMessenger} />
        </Flex>
      </FlexCol>
    );
  },
);
