/*
 * Turns chat commands and deep links into calls on the profile navigation. The constructor
 * registers a handler for each command name and one for links, and ties these registrations to the
 * service's disposal. To open a profile, a command first looks up the member's id over the
 * connection, unless the macro box takes over, whereas a link passes the nick straight to the
 * navigation. The code of the two screens comes from separate dynamic imports.
 */
import { $MacroBoxService } from '#channel/service-ids.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { logCallError } from '#connection/client/call-errors.ts';
import { getUserIdFromNick } from '#connection/operations/user-data.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress, type Press } from '#core/environment/press.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { authenticityFlag } from '#core/feature-flags/flags.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $FeatureService } from '#core/service-ids.ts';
import { preloadLater } from '#shell/app-loading/preload-later.ts';
import type { CommandContext, CommandDefinition, CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService } from '#shell/service-ids.ts';
import type { ProfileNavigationService } from './profile-navigation-service.ts';
import { $ProfileNavigationService } from './service-ids.ts';

/** Provides the profile's screens, and opens them by commands and links. */
export class ProfileService {
  /**
   * Must list the services in the order of the constructor's parameters. The macro box is lazy, so
   * the constructor receives a function that loads it instead of the service.
   */
  static readonly inject = [
    $CommandService,
    $AuthenticatedClientService,
    $ProfileNavigationService,
    $UserService,
    $FeatureService,
    lazy($MacroBoxService),
    $DeepLinkingService,
  ] as const;

  readonly dispose = Disposable.fn();

  readonly MainView = createLateComponent(
    async () => (await import('./view/profile-view.tsx')).ProfileView,
    drawsNothing,
  );
  readonly AlbumDetails = createLateComponent(
    async () => (await import('./photos/details/album-details.tsx')).AlbumDetailsOverlay,
    drawsNothing,
  );

  constructor(
    commands: CommandService,
    private readonly connection: AuthenticatedClientService,
    private readonly navigation: ProfileNavigationService,
    private readonly users: UserService,
    features: FeatureService,
    private readonly loadMacroBox: () => Promise<ServiceOf<typeof $MacroBoxService>>,
    deepLinks: DeepLinkingService,
  ) {
    const openProfile: Omit<CommandDefinition, 'commandName'> = {
      invoke: (parameter, context) => this.commandHandlerOpenProfile(parameter, context),
    };
    // Meant for a blank parameter: "edit" alone passes the check, "edit photo" doesn't.
    const openEditor: Omit<CommandDefinition, 'commandName'> = {
      invoke: async () => navigation.showEditProfile(),
      shouldInvoke: parameter => !parameter.trim(),
    };
    // The flag is read when the check runs, not at registration, so a later change of it counts.
    const openAuthenticity: Omit<CommandDefinition, 'commandName'> = {
      invoke: parameter => this.openAuthenticity(parameter),
      shouldInvoke: () => features.hasSomeFlagsEnabled([authenticityFlag]),
    };
    const definitions = {
      w: openProfile,
      w2: openProfile,
      edit: openEditor,
      e: openEditor,
      foto: openEditor,
      w2e: openEditor,
      echtheit: openAuthenticity,
    };
    // Each key is the command's name, so a further alias needs just one more entry above.
    for (const [commandName, definition] of Object.entries(definitions)) {
      this.dispose.track(commands.registerCommand({ commandName, ...definition }));
    }
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, nick) => {
        if (type === 'Profile') navigation.showProfileForNick(nick);
      }),
    );
    preloadLater(connection, this.MainView);
  }

  /**
   * With "+" before the nick, the owner isn't notified of the visit. A "*" is ignored; it had a meaning in earlier
   * clients.
   */
  private async commandHandlerOpenProfile(parameter: string, context: CommandContext | undefined): Promise<void> {
    if (!parameter.trim()) {
      this.navigation.showCurrentUserProfile('Command');
      return;
    }
    // Taken before the first await and handed on, so that the answer after the loading still
    // belongs to the press that started it.
    const press = currentPress();
    const silent = parameter.startsWith('+');
    // Strips the marks in front: "+*Anna" gives "Anna" and is silent, "*Anna" gives "Anna" and
    // isn't.
    const nick = parameter.replace(/^\+?\*?/, '').trim();
    // A nick in a channel message opens the macro box if that is allowed for the nick. Otherwise
    // it goes on to the full profile like a typed command.
    if (context === 'channel_message') {
      const macroBox = await this.loadMacroBox();
      if (macroBox.mayShowMacroBoxOfNick(nick)) return press.answer(() => macroBox.showMacroBoxOfNick(nick));
    }
    await this.openProfile(nick, silent, press);
  }

  private async openProfile(nick: string, silent: boolean, press: Press): Promise<void> {
    const result = await this.connection.currentMv3Client.queryWithResultPromise(getUserIdFromNick, {
      nick,
      accountForNickSwitch: true,
    });
    if (result.isError()) logCallError(`Failed to find the member "${nick}":`, result.value);
    const user = result.isOk() ? result.value : undefined;
    // The service may have been disposed while the query was running. A late answer must not
    // navigate then.
    if (!user || this.dispose.disposed) return;
    // The lookup also accounts for changed nicks. Typing "anna" for "Anna" is no rename, but an
    // earlier nick that leads to a member with another one is.
    const wasRenamed = !isSameNick(user.nick, nick);
    press.answer(() => this.navigation.showProfile(user.id, 'Command', silent, wasRenamed));
  }

  private async openAuthenticity(nick: string): Promise<void> {
    // A blank nick means the member's own. While there is no current user, any other nick counts
    // as somebody else's.
    const isOwn = !nick.trim() || isSameNick(nick, this.users.currentUser?.nick);
    if (isOwn) this.navigation.showAuthenticityOverview();
    else await this.navigation.showAuthenticityInfoForNick(nick);
  }
}

const isSameNick = (a: string, b: string | undefined) => a.toLowerCase() === b?.toLowerCase();
