import { useCallback, useEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { namedObserver } from '#core/container/named-observer.ts';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { $Environment } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $ProfileVisitorsPanelService } from '#profile/visitors/service-ids.ts';
import { $NotificationsComponents } from '#shell/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { SwipeGroup } from '#ui/gestures/swipe-group.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import type { RowRange } from '#ui/lists/virtual-list.tsx';
import type { ConversationListEntry } from '../lists/conversation-entries.ts';
import type { FetchStatus } from '../lists/messenger-list-query.ts';
import { $MessengerService } from '../service-ids.ts';
import { ConversationListSkeleton } from './conversation-list-skeleton.tsx';
import { buildListItems, conversationRowHeight, type MessengerListItem } from './list-items.ts';
import { MessengerListEmptyState } from './messenger-list-empty-state.tsx';
import { MessengerProfileVisitors } from './messenger-profile-visitors.tsx';
import { listLoadedTrace, notificationBoxEvent } from './overview-events.ts';
import { MessengerListEntry } from './row/messenger-list-entry.tsx';

/** `index` is the position of the row, starting at 0. */
export type OpenConversation = (conversationId: string, index: number) => void;

interface MessengerListProps {
  conversations: readonly ConversationListEntry[];
  isArchive: boolean;
  /** True if read conversations are left out. */
  isUnreadOnly?: boolean;
  /** True if there is only space for the profile pictures. */
  isMinifiedOverview?: boolean;
  openConversation: OpenConversation;
  fetchMore: () => void;
  fetchStatus: FetchStatus;
}

const LONGEST_WAIT_MS = 1000;

const notificationBoxTracking = {
  trackShown: () => notificationBoxEvent.track('NotificationrequestBox_Shown'),
  trackActiveClicked: () => notificationBoxEvent.track('NotificationrequestBox_ActivateClicked'),
  trackNotNowClicked: () => notificationBoxEvent.track('NotificationrequestBox_NotNowClicked'),
  trackRequestGranted: () => notificationBoxEvent.track('NotificationrequestBox_RequestGranted'),
  trackRequestDenied: () => notificationBoxEvent.track('NotificationrequestBox_RequestDenied'),
};

/** The list of conversations in the overview, the archive and the desktop edition. */
export const MessengerList = createInjectedComponent(
  {
    name: 'MessengerList',
    inject: {
      environment: $Environment,
      notifications: $NotificationsComponents,
      visitors: $ProfileVisitorsPanelService,
      ads: $AdsService,
    },
    props: declareProps<MessengerListProps>(),
  },
  function MessengerList({ environment, notifications, visitors, ads, ...props }) {
    const { conversations, isArchive, isMinifiedOverview = false, openConversation, fetchMore, fetchStatus } = props;
    const { isOspraSidebarOverview: isInSidebar } = environment;
    const canHaveVisitors = !isInSidebar && !isArchive;
    const isTopReady = useShortWait(!canHaveVisitors || visitors.visibilityStatus !== undefined);
    // A list that is still loading is shown nevertheless if it already contains the open conversation.
    const pendingStatus = conversations.length === 0 ? fetchStatus : isTopReady ? undefined : 'initiallyFetching';
    const isShown = pendingStatus !== 'initiallyFetching' && pendingStatus !== 'error';
    useListLoadedTrace(isShown);
    const hasNotificationBox = useFromStart(isShown, !isInSidebar && notifications.showConfirmBox);
    const hasVisitors = useFromStart(isShown, canHaveVisitors && visitors.shouldShow());
    const open = useStableCallback((id: string) =>
      openConversation(
        id,
        conversations.findIndex(({ conversationId }) => conversationId === id),
      ),
    );
    const fetchMoreAtLastRow = useFetchMoreAtLastRow(conversations, fetchMore);
    const { NotificationConfirmBox } = notifications;
    const { Adzone } = ads;
    const renderItem = useCallback(
      ({ item }: { item: MessengerListItem }) => {
        switch (item.type) {
          case 'conversation':
            return (
              <ConversationRow entry={item.entry} openConversation={open} {...{ isArchive, isMinifiedOverview }} />
            );
          case 'notificationConfirmBox':
            return (
              <Box px="base" pt="base" pb="small">
                <NotificationConfirmBox tracking={notificationBoxTracking} />
              </Box>
            );
          case 'profileVisitors':
            return <MessengerProfileVisitors showTopSpacer={item.showTopSpacer} />;
          case 'adzone':
            return <Box py="base">{Adzone && <Adzone place="messengerOverview" />}</Box>;
          case 'loadingIndicator':
            return (
              <Flex height={36} placeItems="center">
                <ActivityIndicator size="small" color="accent" />
              </Flex>
            );
          default:
            return failUnexpectedCase(item);
        }
      },
      [isArchive, isMinifiedOverview, open, NotificationConfirmBox, Adzone],
    );

    if (pendingStatus === 'initiallyFetching') return <ConversationListSkeleton amount={6} />;
    if (pendingStatus === 'error') return <FailureNotice onRetry={fetchMore} />;
    const extras = {
      notificationBox: hasNotificationBox,
      visitors: hasVisitors,
      ads: !isArchive && ads.areWebAdsVisible && Adzone !== undefined,
      fetchStatus,
    };
    if (conversations.length === 0 && !isMinifiedOverview) {
      return (
        <FlexCol flex={1} minHeight={0} style={{ overflowY: 'auto' }}>
          {extras.visitors && <MessengerProfileVisitors showTopSpacer={!extras.notificationBox} />}
          <MessengerListEmptyState list={isArchive ? 'archive' : props.isUnreadOnly ? 'unread' : 'overview'} />
        </FlexCol>
      );
    }
    return (
      <SwipeGroup>
        <PersistedVirtualList
          id="messengerOverview"
          param={isArchive ? 'archive' : 'overview'}
          data={buildListItems(conversations, conversationRowHeight(isMinifiedOverview, isInSidebar), extras)}
          renderItem={renderItem}
          onRenderedItemsChanged={fetchMoreAtLastRow}
          onEndReached={fetchMore}
          onEndReachedThreshold={0.1}
        />
      </SwipeGroup>
    );
  },
);

interface ConversationRowProps {
  entry: ConversationListEntry;
  isArchive: boolean;
  isMinifiedOverview: boolean;
  openConversation: (conversationId: string) => void;
}

/** Each row observes whether its conversation is open, so that a change renders only two rows. */
const ConversationRow = namedObserver<ConversationRowProps>('ConversationRow', props => {
  const messenger = useService($MessengerService);
  return <MessengerListEntry {...props} isActive={messenger.getOpenConversationId() === props.entry.conversationId} />;
});

/**
 * Returns a handler that loads the next page when the last row becomes visible. The list itself only reports its end
 * after scrolling down, but a high window may show the whole first page. Each page is requested once here; after a
 * failure, scrolling requests it again.
 */
function useFetchMoreAtLastRow(conversations: readonly ConversationListEntry[], fetchMore: () => void) {
  const requestedAfter = useRef<string>(undefined);
  return useStableCallback(({ endIndex }: RowRange) => {
    const last = conversations.at(-1)?.conversationId;
    if (endIndex < conversations.length - 1 || requestedAfter.current === last) return;
    requestedAfter.current = last;
    fetchMore();
  });
}

/** Returns true once the rows above the list are known, but after one second at the latest. */
function useShortWait(isKnown: boolean): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  return isKnown || isOver;
}

/**
 * Returns whether to show a row above the conversations. One that is wanted only after the list was shown would push
 * them down, so it waits until the list is opened again.
 */
function useFromStart(isListShown: boolean, isWanted: boolean): boolean {
  const [wasWanted, setWasWanted] = useState<boolean>();
  if (isListShown && wasWanted === undefined) setWasWanted(isWanted);
  return isWanted && wasWanted !== false;
}

function useListLoadedTrace(isLoaded: boolean): void {
  useState(() => listLoadedTrace.start());
  useEffect(() => {
    if (isLoaded) listLoadedTrace.stop();
  }, [isLoaded]);
}
