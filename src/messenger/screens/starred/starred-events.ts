/*
 * Defines the analytics event of the marked messages overview from a category and an event name.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';

export const markedMessagesEvent = createAnalyticsEvent(
  AnalyticsCategory.MessengerMarkedMessages,
  'MarkedMessages_MarkedMessagesOverview',
);
