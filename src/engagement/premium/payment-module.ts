/*
 * Leads each way into the premium shop to one method, which sends a command to the service. The
 * client command and other features call that method directly, while a link first waits until the
 * app is ready and the connection authorized. Whatever the constructor and the waiting links set
 * up is tracked by `dispose`.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { watchTruthyOnce } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppLoadingService } from '#shell/app-loading/app-loading-service.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $AppLoadingService, $CommandService, $DeepLinkingService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { premiumShopCommand } from './premium-shop-command.ts';

/** Opens the premium shop for other features, by command and by link. */
export class PaymentModule {
  /**
   * The ids stand in the order of the constructor's parameters, so a new dependency goes in the
   * same place in both.
   */
  static readonly inject = [
    $CommandService,
    $DeepLinkingService,
    $SnackbarService,
    $AppLoadingService,
    $AuthenticatedClientService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    deepLinks: DeepLinkingService,
    private readonly snackbars: SnackbarService,
    private readonly loading: AppLoadingService,
    private readonly connection: AuthenticatedClientService,
  ) {
    this.dispose.track(
      commands.registerCommand({
        commandName: 'openmurvelsplusshop',
        invoke: () => this.openOverviewModal(),
      }),
    );
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        // The type has to match exactly, but the target may have any case: `MurvelsPlusShop` opens
        // the shop too.
        if (type === 'App' && target.toLowerCase() === 'murvelsplusshop') this.openWhenConnected();
      }),
    );
  }

  /**
   * A rejected command is caught here and becomes a message, so callers can drop the promise, as
   * the badge and the link handler do.
   */
  async openOverviewModal(): Promise<void> {
    try {
      await this.commands.parseAndInvokeCommand(premiumShopCommand);
    } catch {
      // The command may fail after the module was disposed, for instance during a logout. Then no
      // message is shown.
      if (!this.dispose.disposed) this.snackbars.showGenericError();
    }
  }

  /**
   * Opens the shop once the client is connected. The link may have started the client, and what the service opens
   * before that would be lost.
   */
  private openWhenConnected(): void {
    // Both conditions have to hold at once, since an authorized connection is not enough while the
    // app is still loading. Tracking the watcher ends a wait that is still open when the module is
    // disposed.
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Open the premium shop by link', fireImmediately: true },
        () => this.loading.isReady && this.connection.connectionState === 'Authorized',
        () => this.openOverviewModal(),
      ),
    );
  }
}
