import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ChannelCommandsService } from './channel-commands-service.ts';
import { ChannelComponents } from './channel-components.ts';
import { JoinChannelService } from './join/join-channel-service.ts';
import { MacroBoxService } from './macro-box/macro-box-service.ts';
import {
  $ActiveChannelService,
  $ChannelCommandsService,
  $ChannelComponents,
  $JoinChannelService,
  $MacroBoxService,
} from './service-ids.ts';
import { ActiveChannelService } from './session/active-channel-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    { $ActiveChannelService, $ChannelComponents, $ChannelCommandsService, $JoinChannelService, $MacroBoxService },
    {
      $ActiveChannelService: loggedInScope.toSingleton(ActiveChannelService),
      $JoinChannelService: loggedInScope.toSingleton(JoinChannelService),
      $MacroBoxService: loggedInScope.toSingleton(MacroBoxService),
      $ChannelComponents: loggedInScope.toSingletonAutostart(ChannelComponents),
      $ChannelCommandsService: loggedInScope.toSingletonAutostart(ChannelCommandsService),
    },
  );
}
