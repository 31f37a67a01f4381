import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';

const { MessengerConversation } = AnalyticsCategory;

/** Analytics events in a conversation, by the part of the screen. */
export const titlebarEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_Titlebar');
export const inputBarEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_InputBar');
export const sendImageEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_SendImage');
export const imagesEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_Images');
export const messageMenuEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_MessageMenu');
export const profileImageEvent = createAnalyticsEvent(MessengerConversation, 'Conversation_ProfileImage');

/** Measures the time from the press in a list until the first messages are shown. */
export const conversationOpenedTrace = createPerformanceTrace('Messenger', 'ConversationOpened');

/** Returns a function that reports events about the service's notices and cards. */
export function useConversationEventLogger(): (label: string) => void {
  const logEvent = useLogEvent();
  return label => logEvent(MessengerConversation, label);
}
