import { reportUncaughtErrors } from '#connection/user/crash-reports.ts';
import { configureStateLibrary } from '#core/container/reactions.ts';
import { countSteps } from '#core/environment/press.ts';
import { refuseDroppedFiles } from '#core/environment/refuse-dropped-files.ts';
import { connectNativeShell } from '#core/native/current-shell.ts';
import { keepPicturesStillIfWished } from '#ui/pictures/still-pictures.ts';
import { renderApp } from './app-root.tsx';
import { initAppContainer } from './start-up.ts';

connectNativeShell().then(() => {
  // All in one task, so that every watcher is in place before the session's first answer.
  reportUncaughtErrors();
  countSteps(window);
  refuseDroppedFiles(window);
  keepPicturesStillIfWished();
  configureStateLibrary();
  initAppContainer();
  renderApp();
});
