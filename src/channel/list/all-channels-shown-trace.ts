import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/** From the opening of the list until the channels are there. */
export const allChannelsShownTrace = createPerformanceTrace('ChannelSelection', 'AllChannelsShown');
