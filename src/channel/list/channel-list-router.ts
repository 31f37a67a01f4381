import { createViewRouter } from '#shell/views/view-router.tsx';
import { channelListViewId } from '../service-ids.ts';

interface ChannelListRoutes {
  readonly overview: undefined;
  /** All channels of a category. With `grouped`, quiet channels are shown separately. */
  readonly category: { readonly id: string; readonly grouped: boolean };
  readonly 'channel-list-settings': undefined;
}

export type ChannelListPath = keyof ChannelListRoutes;

export const channelListNavigation = createViewRouter<ChannelListRoutes>(channelListViewId);
