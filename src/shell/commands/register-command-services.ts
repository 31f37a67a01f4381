import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $CommandService, $CommandWithoutChannelService, $CoreCommands } from '../service-ids.ts';
import { CommandService } from './command-service.ts';
import { CommandWithoutChannelService } from './command-without-channel-service.ts';
import { CoreCommands } from './core-commands.ts';

export function registerCommandServices({ globalScope, loggedInScope }: Mv3Container): void {
  globalScope.bind($CommandService).toSingleton(CommandService);
  globalScope.bind($CommandWithoutChannelService).toSingleton(CommandWithoutChannelService);
  loggedInScope.bind($CoreCommands).toSingletonAutostart(CoreCommands);
}
