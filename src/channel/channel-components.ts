import { createLateComponent } from '#core/modules/late-component.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import type { BotHistoryProps } from './service-ids.ts';

/** Lends the channel's screens to the other features. */
export class ChannelComponents {
  readonly MainView = createLateComponent(
    async () => (await import('./screen/channel-root.tsx')).ChannelRoot,
    LoadingScreen,
  );
  readonly BotHistory = createLateComponent<BotHistoryProps>(
    async () => (await import('./history/bot-history.tsx')).BotHistory,
  );
  /** Shows the member what their choice of look makes of the messages. */
  readonly LayoutPreview = createLateComponent(
    async () => (await import('./messages/preview/layout-preview.tsx')).LayoutPreview,
  );

  constructor() {
    // What most members see first travels while the login goes on.
    this.MainView.preload();
  }
}
