import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { picoraViewId } from '../service-ids.ts';

/** Opens the game by "/picora" and by link. */
export class PicoraCommandService {
  static readonly inject = [$CommandService, $ViewService, $DeepLinkingService] as const;

  readonly dispose = Disposable.fn();

  constructor(commands: CommandService, views: ViewService, deepLinks: DeepLinkingService) {
    const openGame = () => void views.openView(picoraViewId);
    this.dispose.track(
      commands.registerCommand({
        commandName: 'picora',
        shouldInvoke: parameter => parameter === '',
        invoke: async () => openGame(),
      }),
    );
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        if (type === 'App' && target.toLowerCase() === 'picora') openGame();
      }),
    );
  }
}
