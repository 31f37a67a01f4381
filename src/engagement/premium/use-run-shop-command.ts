/*
 * Combines running a slash command with the error message for it, so that callers only pass the
 * command.
 */
import { useService } from '#core/container/container-context.ts';
import { useExecuteSlashCommand } from '#shell/commands/use-execute-slash-command.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

/** Opens a shop of the service by its command. */
export function useRunShopCommand(): (command: string) => void {
  const execute = useExecuteSlashCommand();
  const snackbars = useService($SnackbarService);
  // A rejected command ends in the generic message, and the caller gets no sign of the failure.
  return command => execute(command).catch(() => snackbars.showGenericError());
}
