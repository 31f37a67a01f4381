import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/** These traces measure the time from the press until the member's data is shown. */
export const profileOpenedTrace = createPerformanceTrace('Profile', 'ProfileOpened');
export const quickWhoisOpenedTrace = createPerformanceTrace('Profile', 'QuickwhoisOpened');
