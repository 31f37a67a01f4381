import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ChannelCommandsService } from './channel-commands-service.ts';
import { ChannelComponents } from './channel-components.ts';
import { $ChannelCommandsService, $ChannelComponents } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    { $ChannelComponents, $ChannelCommandsService },
    {
      $ChannelComponents: loggedInScope.toSingletonAutostart(ChannelComponents),
      $ChannelCommandsService: loggedInScope.toSingletonAutostart(ChannelCommandsService),
    },
  );
}
