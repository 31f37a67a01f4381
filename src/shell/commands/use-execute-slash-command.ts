import { useCallback } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $CommandService, $CommandWithoutChannelService } from '../service-ids.ts';
import type { SlashCommandOutcome } from './command-without-channel-service.ts';

interface ExecuteOptions {
  /** Sends also what the client could run itself. */
  readonly disableClientSideCommandHandling?: boolean;
}

/** Gives a function that runs a command as it would be typed. It rejects when the service can't be reached. */
export function useExecuteSlashCommand({ disableClientSideCommandHandling }: ExecuteOptions = {}) {
  const commands = useService($CommandService);
  const withoutChannel = useService($CommandWithoutChannelService);
  return useCallback(
    async (text: string): Promise<SlashCommandOutcome> => {
      const call = commands.tryParseCommandCall(text);
      if (!call) return 'SendSlashCommandNotFoundError';
      return withoutChannel.invokeCommand(call.commandName, call.parameter, { disableClientSideCommandHandling });
    },
    [commands, withoutChannel, disableClientSideCommandHandling],
  );
}
