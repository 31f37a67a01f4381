import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

const { MessengerConversationOverview, MessengerConversationArchive } = AnalyticsCategory;

/** Analytics events in the lists of conversations. */
export const overviewTitlebarEvent = createAnalyticsEvent(
  MessengerConversationOverview,
  'Conversationoverview_Titlebar',
);
export const conversationMenuEvent = createAnalyticsEvent(
  MessengerConversationOverview,
  'Conversationoverview_ConversationMenu',
);
export const openConversationEvent = createAnalyticsEvent(
  MessengerConversationOverview,
  'Conversationoverview_OpenConversation',
);
export const notificationBoxEvent = createAnalyticsEvent(
  MessengerConversationOverview,
  'Conversationoverview_NotificationrequestBox',
);
export const openArchivedConversationEvent = createAnalyticsEvent(
  MessengerConversationArchive,
  'ConversationArchive_ArchiveOverview',
);

/** Measures the time until a list shows its rows. */
export const listLoadedTrace = createPerformanceTrace('Messenger', 'ConversationListLoaded');
/** Measures the time from the press on the plus icon until the contacts are shown. */
export const newConversationTrace = createPerformanceTrace('Messenger', 'newConversationVisible');
