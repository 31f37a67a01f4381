import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService } from '#shell/service-ids.ts';
import { premiumShopCommand } from './premium-shop-command.ts';

/** Opens the shop of the premium membership, for other features, by command and by link. */
export class PaymentModule {
  static readonly inject = [$CommandService, $DeepLinkingService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    deepLinks: DeepLinkingService,
  ) {
    this.dispose.track(
      commands.registerCommand({
        commandName: 'openmurvelsplusshop',
        invoke: async () => this.openOverviewModal(),
      }),
    );
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        if (type === 'App' && target.toLowerCase() === 'murvelsplusshop') this.openOverviewModal();
      }),
    );
  }

  openOverviewModal(): void {
    this.commands.parseAndInvokeCommand(premiumShopCommand);
  }
}
