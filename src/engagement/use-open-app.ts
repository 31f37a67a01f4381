/*
 * Combines running a slash command with the generic error message, for use as a press callback.
 */
import { useService } from '#core/container/container-context.ts';
import { useExecuteSlashCommand } from '#shell/commands/use-execute-slash-command.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

/** Opens one of the service's apps by its command. */
export function useOpenApp(): (command: string) => void {
  const execute = useExecuteSlashCommand();
  const snackbars = useService($SnackbarService);
  // `void` drops the promise, so the callback returns nothing. A failure is already handled by the
  // `catch` before it.
  return command => void execute(command).catch(() => snackbars.showGenericError());
}
