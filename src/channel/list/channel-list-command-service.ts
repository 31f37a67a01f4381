import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { channelListViewId } from '../service-ids.ts';

/** Lets members open the list of channels by "/wc". */
export class ChannelListCommandService {
  static readonly inject = [$ViewService, $CommandService] as const;

  readonly dispose = Disposable.fn();

  constructor(views: ViewService, commands: CommandService) {
    this.dispose.track(
      commands.registerCommand({
        commandName: 'wc',
        invoke: async () => void views.openView(channelListViewId.with(state => state.asOverview())),
      }),
    );
  }
}
