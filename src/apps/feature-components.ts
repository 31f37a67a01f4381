import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';

/** Shows an app in a window of its own. */
export const ModalAppView = createLateComponent(
  async () => (await import('./modal/modal-app-view.tsx')).ModalAppView,
  drawsNothing,
);
export const SystemAppOverlayPresenter = createLateComponent(
  async () => (await import('./overlay-presenter/system-app-overlay-presenter.tsx')).SystemAppOverlayPresenter,
);

/** The apps of a channel: the drawer, the space it takes from the messages, and the app behind the messages. */
export const ChannelAppViewer = createLateComponent(
  async () => (await import('./channel/channel-app-drawer.tsx')).ChannelAppDrawer,
);
export const ChannelAppViewerBackgroundSpacer = createLateComponent(
  async () => (await import('./channel/channel-app-background-spacer.tsx')).ChannelAppViewerBackgroundSpacer,
);
export const ChannelBackgroundAppComponent = createLateComponent(
  async () => (await import('./channel/channel-background-app-view.tsx')).ChannelBackgroundAppView,
);
