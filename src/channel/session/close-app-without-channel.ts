/*
 * Ties the running global app to the channel state with a single watcher. While `isInChannel`
 * gives true, nothing happens; otherwise an app that is ready and needs a channel is closed, and a
 * snackbar explains this if the app was in view on a stacked layout. The caller gets back the
 * function that `watchValue` returns.
 */
import { type $GlobalAppsAppViewer, globalAppsViewId } from '#apps/service-ids.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';

const texts = defineTexts({
  closed: {
    id: 'channel.globalAppClosedByDisconnect',
    de: 'Die App wurde geschlossen, da die Verbindung zum Channel unterbrochen wurde.',
    en: 'The app was closed because the connection to the channel has been lost.',
  },
});

interface Services {
  readonly globalApps: ServiceOf<typeof $GlobalAppsAppViewer>;
  readonly i18n: I18n;
  readonly screen: ScreenService;
  readonly snackbars: SnackbarService;
  readonly views: ViewService;
}

/**
 * Closes an app that needs a channel when the member leaves the channel. Shows a message on phones, where the app fills
 * the screen.
 */
export function closeAppWithoutChannel(isInChannel: () => boolean, services: Services): () => void {
  const { globalApps, i18n, screen, snackbars, views } = services;
  return watchValue({ name: 'Close global app on leaving channel', fireImmediately: true }, isInChannel, isIn => {
    // Read on each run, so that the app open at that moment is checked, not the one from when
    // watching began.
    const { app } = globalApps;
    if (isIn || !app?.appReady || app.nonChannelApp) return;
    // Must be determined before closing, as the view may no longer be visible afterwards and the
    // message would then be left out.
    const wasWatched = screen.isStackedLayout && views.isViewVisible(globalAppsViewId);
    app.close();
    if (wasWatched)
      snackbars.showErrorSnackbarWithDefaults({ type: 'globalAppClosed', subtext: i18n.format(texts.closed) });
  });
}
