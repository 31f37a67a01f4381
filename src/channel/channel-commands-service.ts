/*
 * Registers a fallback handler on construction and ties it to dispose. It passes the command's
 * name and parameter on unchanged.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import { $CommandService, $CommandWithoutChannelService } from '#shell/service-ids.ts';

/** Sends the commands that the client doesn't run itself to the service. */
export class ChannelCommandsService {
  static readonly inject = [$CommandService, $CommandWithoutChannelService] as const;

  readonly dispose = Disposable.fn();

  constructor(commands: CommandService, withoutChannel: CommandWithoutChannelService) {
    this.dispose.track(
      commands.setFallbackCommandHandler({
        // Resolves to true only for this one result; any other result counts as not run. A
        // rejected call is passed on to the caller.
        invoke: async (commandName, parameter) =>
          (await withoutChannel.invokeCommand(commandName, parameter)) === 'SendSlashCommandSuccess',
      }),
    );
  }
}
