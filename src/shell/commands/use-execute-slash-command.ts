import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $Environment } from '#core/service-ids.ts';
import { $CommandService, $CommandWithoutChannelService } from '../service-ids.ts';
import type { SlashCommandOutcome } from './command-without-channel-service.ts';

export interface ExecuteOptions {
  /** The desktop edition runs it itself, in its own windows. */
  readonly shouldUseOspraIfAvailable?: boolean;
  /** Sends also what the client could run itself. */
  readonly disableClientSideCommandHandling?: boolean;
}

/** Gives a function that runs a command as it would be typed. It rejects when the service can't be reached. */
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
