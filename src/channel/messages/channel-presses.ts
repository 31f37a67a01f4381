/*
 * Decides what a press on a member, a photo or a reply button leads to, and passes it on to the
 * macro box, profiles, mini chat, commands or views. Profiles are reached in two ways: opening one
 * awaits the loader, while the quick card methods use the service only if `profiles.service`
 * already holds it, so they run without waiting. Replies end either in a command or in a mini chat
 * conversation.
 */
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { LateService } from '#core/modules/late-service.ts';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { $ProfileNavigationService, albumDetailsViewId } from '#profile/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { MacroBoxService } from '../macro-box/macro-box-service.ts';
import { $MacroBoxService } from '../service-ids.ts';
import type { Addressee } from './answer-button.tsx';

type Profiles = ServiceOf<typeof $ProfileNavigationService>;

/** Handles presses on members and reply buttons in the whole channel. */
export class ChannelPresses {
  /**
   * The order must match the constructor's parameters. The lazy entry arrives as a function that
   * returns a promise, not as the service itself.
   */
  static readonly inject = [
    $MacroBoxService,
    lazy($ProfileNavigationService),
    $MessengerMiniChatService,
    $ClientSettingsService,
    $CommandService,
    $ViewService,
  ] as const;

  private readonly profiles: LateService<Profiles>;

  constructor(
    private readonly macroBox: MacroBoxService,
    private readonly loadProfiles: () => Promise<Profiles>,
    private readonly miniChat: ServiceOf<typeof $MessengerMiniChatService>,
    private readonly settings: ServiceOf<typeof $ClientSettingsService>,
    private readonly commands: CommandService,
    private readonly views: ViewService,
  ) {
    this.profiles = new LateService(loadProfiles);
  }

  /** Opens the menu with actions for the member, or the profile if the menu isn't available. */
  pressUser(userId: string, openedFrom?: string): void {
    if (this.macroBox.mayShowMacroBox(userId)) this.macroBox.showMacroBox(userId);
    else this.openProfile(userId, openedFrom);
  }

  async openProfile(userId: string, openedFrom?: string): Promise<void> {
    // Taken before the await, because the code after it runs later, when a different press may be
    // the current one.
    const press = currentPress();
    const profiles = await this.loadProfiles();
    press.answer(() => profiles.showProfile(userId, openedFrom));
  }

  /** Observable. Whether the card that opens when the mouse rests on a member's row is open. */
  isQuickCardOpen(userId: string): boolean {
    // False as long as the profile service isn't there, since no card can be found without it.
    return this.profiles.service?.findQuickWhoisOverlay(userId) !== undefined;
  }

  showQuickCard(userId: string, row: Element): void {
    if (this.isQuickCardOpen(userId)) return;
    // Reached only if this member's card isn't open. A repeated call for the same member therefore
    // leaves the card alone, while another member's card is closed before the new one opens.
    this.closeQuickCard();
    // The position is measured at the time of the call and relative to the viewport. The card
    // isn't told if the row moves later.
    const { x, y, width, height } = row.getBoundingClientRect();
    this.profiles.service?.showQuickWhois(userId, x, y, width, height);
  }

  closeQuickCard(): void {
    this.profiles.service?.findQuickWhoisOverlay()?.dispose();
  }

  openPhoto(ownerId: string, photoId: string): void {
    this.views.openView(albumDetailsViewId.with(state => state.showAlbumDetails(ownerId, photoId)));
  }

  /**
   * Starts a reply. With several receivers, it is always written in the channel. With a single one, the settings decide
   * where.
   */
  reply(users: readonly Addressee[]): void {
    // Undefined for an empty list, in which case none of the branches below runs.
    const [first] = users;
    // Nicks are joined without spaces, so Basti and Clara give "/tf-override /p Basti,Clara:".
    if (users.length > 1) this.fillInput(`/tf-override /p ${users.map(({ nick }) => nick).join(',')}:`);
    else if (first && this.settings.privateMessageReplyBehavior === 'SLASH_COMMAND') {
      this.fillInput(`/tf-override-nodes /p |@${first.nick}|:`);
    } else if (first) this.openConversation(first.id);
  }

  openConversation(userId: string): void {
    this.miniChat.openConversationByUserId(userId);
  }

  private fillInput(command: string): void {
    this.commands.parseAndInvokeCommand(command);
  }
}
