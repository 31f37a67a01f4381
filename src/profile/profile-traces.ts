import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/** From the press until the member is seen. */
export const profileOpenedTrace = createPerformanceTrace('Profile', 'ProfileOpened');
export const quickWhoisOpenedTrace = createPerformanceTrace('Profile', 'QuickwhoisOpened');
