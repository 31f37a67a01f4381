import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';

/** A window of its own for an app. */
export const ModalAppView = createLateComponent(
  async () => (await import('./modal/modal-app-view.tsx')).ModalAppView,
  drawsNothing,
);
export const SystemAppOverlayPresenter = createLateComponent(
  async () => (await import('./overlay-presenter/system-app-overlay-presenter.tsx')).SystemAppOverlayPresenter,
);

/** What a channel shows of its apps: the drawer, the room that the messages leave for it, and the app behind them. */
export const ChannelAppViewer = createLateComponent(
  async () => (await import('./channel/channel-app-drawer.tsx')).ChannelAppDrawer,
);
export const ChannelAppViewerBackgroundSpacer = createLateComponent(
  async () => (await import('./channel/channel-app-background-spacer.tsx')).ChannelAppViewerBackgroundSpacer,
);
export const ChannelBackgroundAppComponent = createLateComponent(
  async () => (await import('./channel/channel-background-app-view.tsx')).ChannelBackgroundAppView,
);
