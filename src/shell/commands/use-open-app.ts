import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { type ExecuteOptions, useExecuteSlashCommand } from './use-execute-slash-command.ts';

/**
 * Returns a function that opens one of the service's apps by its command. Shows an error message if the service can't
 * be reached.
 */
export function useOpenApp(options?: ExecuteOptions): (command: string) => void {
  const execute = useExecuteSlashCommand(options);
  const snackbars = useService($SnackbarService);
  return useCallback(
    command => {
      execute(command).catch(() => snackbars.showGenericError());
    },
    [execute, snackbars],
  );
}
