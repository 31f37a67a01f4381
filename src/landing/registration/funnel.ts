import { createAnalyticsLogger } from '../common/analytics-logger.ts';

/** Reports the steps of the registration, to find out where visitors leave. */
export const registrationAnalytics = createAnalyticsLogger({ defaultContentType: 'Registration_Regfunnel' });
