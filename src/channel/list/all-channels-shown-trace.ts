import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/** Measures the time from opening the channel list until the channels are visible. */
export const allChannelsShownTrace = createPerformanceTrace('ChannelSelection', 'AllChannelsShown');
