import { createLateComponent } from '#core/modules/late-component.tsx';

/** Few members ever see it, so it is fetched when it is needed. */
export const SessionErrorScreen = createLateComponent(
  async () => (await import('#connection/session-error/refresh-session-error-screen.tsx')).RefreshSessionErrorScreen,
);
