import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';

/** Tells what members do while they edit their profile. */
export const profileEditEvent = createAnalyticsEvent(
  AnalyticsCategory.ProfileOwnProfileview,
  'OwnProfileView_ProfileEdit',
);
