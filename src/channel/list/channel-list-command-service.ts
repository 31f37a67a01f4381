import { Disposable } from '#core/foundation/disposable.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { channelListViewId } from '../service-ids.ts';

const LONGEST_IDLE_WAIT_MS = 10_000;

/** Opens the channel list with "/wc", and preloads it when the client is idle. */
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
    // If this fails, the list is loaded when it is opened.
    runWhenIdle(() => import('./services.ts').catch(() => {}), LONGEST_IDLE_WAIT_MS);
  }
}
