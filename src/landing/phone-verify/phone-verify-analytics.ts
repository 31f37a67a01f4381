import { createAnalyticsLogger } from '../common/analytics-logger.ts';

export const phoneVerifyAnalytics = createAnalyticsLogger({ defaultContentType: 'Registration_TwoFactor' });
