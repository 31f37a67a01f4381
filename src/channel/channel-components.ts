import { createLateComponent } from '#core/modules/late-component.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import type { BotHistoryProps } from './service-ids.ts';

/** Provides the channel's screens to other features. */
export class ChannelComponents {
  readonly MainView = createLateComponent(
    async () => (await import('./screen/channel-root.tsx')).ChannelRoot,
    LoadingScreen,
  );
  readonly BotHistory = createLateComponent<BotHistoryProps>(
    async () => (await import('./history/bot-history.tsx')).BotHistory,
  );
  /** Sample messages in the layout chosen in the settings. */
  readonly LayoutPreview = createLateComponent(
    async () => (await import('./messages/preview/layout-preview.tsx')).LayoutPreview,
  );

  constructor() {
    // Preloaded during the login, because it is the first screen of most members.
    this.MainView.preload();
  }
}
