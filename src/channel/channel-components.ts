import type { ComponentType } from 'react';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import type { BotHistoryProps } from './service-ids.ts';

const loadChannelRoot = async () => (await import('./screen/channel-root.tsx')).ChannelRoot;

/** Lends the channel's screens to the other features. */
export class ChannelComponents {
  readonly MainView = createLateComponent(loadChannelRoot, LoadingScreen);
  readonly BotHistory: ComponentType<BotHistoryProps> = drawsNothing;
  /** Shows the member what their choice of look makes of the messages. */
  readonly LayoutPreview: ComponentType = drawsNothing;
}
