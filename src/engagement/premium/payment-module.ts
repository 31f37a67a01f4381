import { $ChannelCommandsService } from '#channel/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { premiumShopCommand } from './premium-shop-command.ts';

/** Opens the shop of the premium membership, for other features, by command and by link. */
export class PaymentModule {
  static readonly inject = [
    $CommandService,
    $DeepLinkingService,
    $SnackbarService,
    lazy($ChannelCommandsService),
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    deepLinks: DeepLinkingService,
    private readonly snackbars: SnackbarService,
    private readonly loadWayToService: () => Promise<unknown>,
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

  async openOverviewModal(): Promise<void> {
    try {
      await this.loadWayToService(); // a link may start the client, and be faster
      await this.commands.parseAndInvokeCommand(premiumShopCommand);
    } catch {
      if (!this.dispose.disposed) this.snackbars.showGenericError();
    }
  }
}
