import { createLateComponent } from '#core/modules/late-component.tsx';

/** Most members chat without any app: these come with the first look at a channel. */
export const ChannelAppViewer = createLateComponent(
  async () => (await import('./channel-app-drawer.tsx')).ChannelAppDrawer,
);
export const ChannelAppViewerBackgroundSpacer = createLateComponent(
  async () => (await import('./channel-app-background-spacer.tsx')).ChannelAppViewerBackgroundSpacer,
);
export const ChannelBackgroundAppComponent = createLateComponent(
  async () => (await import('./channel-background-app-view.tsx')).ChannelBackgroundAppView,
);
