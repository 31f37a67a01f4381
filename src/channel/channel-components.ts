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
  /** Sample messages in the look that the member chooses in the settings. */
  readonly LayoutPreview = createLateComponent(
    async () => (await import('./messages/preview/layout-preview.tsx')).LayoutPreview,
  );

  constructor() {
    // Loads the first screen of most members during the login.
    this.MainView.preload();
  }
}
