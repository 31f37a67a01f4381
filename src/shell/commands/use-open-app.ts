import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { type ExecuteOptions, useExecuteSlashCommand } from './use-execute-slash-command.ts';

/** Opens one of the service's apps by its command, and tells the member when the service can't be reached. */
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
