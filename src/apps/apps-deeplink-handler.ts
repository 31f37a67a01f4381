/*
 * Turns links of type "App" into chat commands that open an app. The constructor registers one
 * callback, which looks the link's target up in the command table and ignores whatever the table
 * lacks. A match goes to openAppWithCommand, which holds the command back until the connection is
 * authorized, so a link may arrive before login has finished.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { waitForCondition } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandWithoutChannelService, $DeepLinkingService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

/** The commands that open an app, by the lower-case target of a link. */
const commands = new Map<string, readonly [command: string, parameter?: string]>([
  ['murvelbuy', ['buymurvel']],
  ['trovania', ['trovania']],
  ['kalender', ['kalender', 'buy']],
]);

/** Opens apps by links from outside the client. */
export class AppsDeeplinkHandler {
  static readonly inject = [
    $DeepLinkingService,
    $AuthenticatedClientService,
    $CommandWithoutChannelService,
    $SnackbarService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    deepLinks: DeepLinkingService,
    private readonly connection: AuthenticatedClientService,
    private readonly commandService: CommandWithoutChannelService,
    private readonly snackbars: SnackbarService,
  ) {
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        // False for another link type and undefined for an unknown target; both end here. The
        // target "Kalender" is lower-cased, finds ['kalender', 'buy'] and leads to
        // invokeCommand('kalender', 'buy').
        const command = type === 'App' && commands.get(target.toLowerCase());
        if (command) this.openAppWithCommand(...command);
      }),
    );
  }

  /** Waits for the connection, because the service opens the app by an event. */
  private async openAppWithCommand(command: string, parameter?: string): Promise<void> {
    await waitForCondition(
      { name: 'Waiting for subscription connected' },
      () => this.connection.connectionState === 'Authorized',
      { resolveTest: isConnected => isConnected },
    );
    // The wait can outlast this handler, and a disposed one must not send a command any more.
    if (this.dispose.disposed) return;
    // The link callback doesn't await this method, so a rejected command has to be handled here to
    // reach the member.
    await this.commandService.invokeCommand(command, parameter).catch(() => this.snackbars.showGenericError());
  }
}
