import { createViewRouter } from '#shell/views/view-router.tsx';
import { channelListViewId } from '../service-ids.ts';

interface ChannelListRoutes {
  readonly overview: undefined;
  /** All channels of a category, the quiet ones apart from the others if they are grouped. */
  readonly category: { readonly id: string; readonly grouped: boolean };
  readonly 'channel-list-settings': undefined;
}

export type ChannelListPath = keyof ChannelListRoutes;

export const channelListNavigation = createViewRouter<ChannelListRoutes>(channelListViewId);
