import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import type { SnackbarHandle } from '#ui/feedback/snackbar-service.ts';
import spinnerPicture from '#ui/pictures/spinner.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { type ExecuteOptions, useExecuteSlashCommand } from './use-execute-slash-command.ts';

const SIGN_DELAY_MS = 1000;

/**
 * Returns a function that opens one of the service's apps by its command. Until the service answers, it ignores further
 * calls with the same command, because an app that is opened again loses what the member has entered. Shows a message
 * if the answer takes long or the service can't be reached.
 */
export function useOpenApp(options?: ExecuteOptions): (command: string) => void {
  const execute = useExecuteSlashCommand(options);
  const snackbars = useService($SnackbarService);
  const loadingText = useAriaLabel('loading');
  return useCallback(
    command =>
      runOnce(command, async () => {
        let sign: SnackbarHandle | undefined;
        const delay = disposableTimeout(SIGN_DELAY_MS, () => {
          sign = snackbars.showLastingSnackbar({ type: 'openApp', text: loadingText, adornment: spinnerPicture });
        });
        await execute(command).catch(error => snackbars.showChangeError(error)); // a Murvel may have been given
        delay.dispose();
        sign?.close();
      }),
    [execute, snackbars, loadingText],
  );
}
