import { createAnalyticsLogger } from '../common/analytics-logger.ts';

/** Tells where newcomers turn back. */
export const registrationAnalytics = createAnalyticsLogger({ defaultContentType: 'Registration_Regfunnel' });
