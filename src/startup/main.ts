import { reportUncaughtErrors } from '#connection/user/crash-reports.ts';
import { configureStateLibrary } from '#core/container/reactions.ts';
import { countMemberActions } from '#core/environment/press.ts';
import { connectNativeShell } from '#core/native/current-shell.ts';
import { ignoreDoublePresses } from '#shared/double-press.ts';
import { refuseDroppedFiles } from '#shared/refuse-dropped-files.ts';
import { stopPicturesForReducedMotion } from '#ui/pictures/still-pictures.ts';
import { renderApp } from './app-root.tsx';
import { initAppContainer } from './start-up.ts';

connectNativeShell().then(() => {
  // An app may lead its frame to the client's address, where a second client would take the channel from the first one.
  // The desktop edition may host the client in a frame of its own.
  if (window !== window.top && !window.messengerSystemAppInterface) return;
  // Runs without a pause, so that all listeners are registered before the session receives its first answer.
  reportUncaughtErrors();
  ignoreDoublePresses(window);
  countMemberActions(window);
  refuseDroppedFiles(window);
  stopPicturesForReducedMotion();
  configureStateLibrary();
  initAppContainer();
  renderApp();
});
