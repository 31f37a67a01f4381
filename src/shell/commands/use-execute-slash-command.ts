import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $Environment } from '#core/service-ids.ts';
import { $CommandService, $CommandWithoutChannelService } from '../service-ids.ts';
import type { SlashCommandOutcome } from './command-without-channel-service.ts';

export interface ExecuteOptions {
  /** Lets the desktop edition run the command in its own windows. */
  readonly shouldUseOspraIfAvailable?: boolean;
  /** Sends the command to the service even if the client could run it itself. */
  readonly disableClientSideCommandHandling?: boolean;
}

/** Returns a function that runs a command as if it had been typed. It rejects if the service can't be reached. */
export function useExecuteSlashCommand(options: ExecuteOptions = {}) {
  const { shouldUseOspraIfAvailable, disableClientSideCommandHandling } = options;
  const commands = useService($CommandService);
  const withoutChannel = useService($CommandWithoutChannelService);
  const { messengerSystemAppInterface } = useService($Environment);
  const host = shouldUseOspraIfAvailable ? messengerSystemAppInterface?.client : undefined;
  return useCallback(
    async (text: string): Promise<SlashCommandOutcome> => {
      if (host) {
        host.executeSlashCommand(text);
        return 'SendSlashCommandSuccess';
      }
      const call = commands.tryParseCommandCall(text);
      if (!call) return 'SendSlashCommandNotFoundError';
      return withoutChannel.invokeCommand(call.commandName, call.parameter, { disableClientSideCommandHandling });
    },
    [commands, withoutChannel, host, disableClientSideCommandHandling],
  );
}
