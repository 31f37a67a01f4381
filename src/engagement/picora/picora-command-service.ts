/*
 * Registers the command and a deep link handler in its constructor, so both exist as soon as the
 * class is instantiated, and tracks them in `dispose`. `shouldInvoke` admits a parameter and
 * `invoke` then parses it again to open the view, open a conversation or send a friend request.
 * The services for users, friend requests and the messenger arrive as loader functions, which are
 * called when a request needs them.
 */
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $MessengerNavigationService } from '#messenger/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { picoraViewId } from './service-ids.ts';

/** Matches requests about a member, as in "/picora friendrequest:Ben". */
const requestPattern = /^(sendmessage|friendrequest):(.*)$/is;

/**
 * Opens the game by the command "/picora" and by link. The command can also write to a match or send a friend request.
 */
export class PicoraCommandService {
  /**
   * The order matches the constructor's parameters; the `lazy` entries arrive there as functions
   * that return promises.
   */
  static readonly inject = [
    $CommandService,
    $ViewService,
    $DeepLinkingService,
    $SnackbarService,
    lazy($UserService),
    lazy($FriendRequestsService),
    lazy($MessengerNavigationService),
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    commands: CommandService,
    private readonly views: ViewService,
    deepLinks: DeepLinkingService,
    private readonly snackbars: SnackbarService,
    private readonly loadUsers: () => Promise<UserService>,
    private readonly loadFriendRequests: () => Promise<ServiceOf<typeof $FriendRequestsService>>,
    private readonly loadMessenger: () => Promise<ServiceOf<typeof $MessengerNavigationService>>,
  ) {
    this.dispose.track(
      commands.registerCommand({
        commandName: 'picora',
        // Text that is neither empty nor a full request, such as "Ben" alone, is refused. The
        // pattern has no g flag, so `test` keeps no position from one call to the next.
        shouldInvoke: parameter => parameter === '' || requestPattern.test(parameter),
        invoke: parameter => this.invoke(parameter),
      }),
    );
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        // The type must match exactly, while the target may be in any case.
        if (type === 'App' && target.toLowerCase() === 'picora') this.openGame();
      }),
    );
  }

  private async invoke(parameter: string): Promise<void> {
    // `exec` returns null for an empty parameter; the empty array then leaves `request` undefined,
    // which opens the game. "FriendRequest: Ben" gives "FriendRequest" and " Ben", trimmed to
    // "Ben".
    const [, request, text = ''] = requestPattern.exec(parameter) ?? [];
    const nick = text.trim();
    if (!request) this.openGame();
    else if (request.toLowerCase() === 'sendmessage') (await this.loadMessenger()).openConversationByNick(nick);
    else await this.sendFriendRequest(nick);
  }

  private openGame(): void {
    this.views.openView(picoraViewId);
  }

  private async sendFriendRequest(nick: string): Promise<void> {
    // Neither service depends on the other, so they load in parallel. The request needs a user id,
    // so the nick is looked up first; without an id the member sees an error.
    const [users, friendRequests] = await Promise.all([this.loadUsers(), this.loadFriendRequests()]);
    const userId = await users.getUserIdFromNick(nick);
    if (userId) await friendRequests.sendFriendRequest(userId);
    else this.snackbars.showGenericError();
  }
}
