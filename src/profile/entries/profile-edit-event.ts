import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';

/** Reports what members do in the editor of their profile. */
export const profileEditEvent = createAnalyticsEvent(
  AnalyticsCategory.ProfileOwnProfileview,
  'OwnProfileView_ProfileEdit',
);
