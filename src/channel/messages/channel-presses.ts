import { lazy } from '#core/container/dependencies.ts';
import type { MessengerMiniChatService } from '#messenger/mini-chat/messenger-mini-chat-service.ts';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import type { ProfileNavigationService } from '#profile/profile-navigation-service.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import type { ClientSettingsService } from '#settings/client-settings/client-settings-service.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { MacroBoxService } from '../macro-box/macro-box-service.ts';
import { $MacroBoxService } from '../service-ids.ts';

interface Addressee {
  readonly id: string;
  readonly nick: string;
}

/** What a press on a member or on an answer button does, wherever in a channel it is. */
export class ChannelPresses {
  static readonly inject = [
    $MacroBoxService,
    lazy($ProfileNavigationService),
    $MessengerMiniChatService,
    $ClientSettingsService,
    $CommandService,
  ] as const;

  constructor(
    private readonly macroBox: MacroBoxService,
    private readonly loadProfiles: () => Promise<ProfileNavigationService>,
    private readonly miniChat: MessengerMiniChatService,
    private readonly settings: ClientSettingsService,
    private readonly commands: CommandService,
  ) {}

  /** The menu of what one can do with the member, or the profile if there is none. */
  pressUser(userId: string, openedFrom?: string): void {
    if (this.macroBox.mayShowMacroBox(userId)) this.macroBox.showMacroBox(userId);
    else this.openProfile(userId, openedFrom);
  }

  async openProfile(userId: string, openedFrom?: string): Promise<void> {
    const profiles = await this.loadProfiles();
    profiles.showProfile(userId, openedFrom);
  }

  /** Several can only be answered in the channel. For one, the member has chosen where. */
  reply(users: readonly Addressee[]): void {
    const [first] = users;
    if (users.length > 1) this.fillInput(`/tf-override /p ${users.map(({ nick }) => nick).join(',')}:`);
    else if (first && this.settings.privateMessageReplyBehavior === 'SLASH_COMMAND') {
      this.fillInput(`/tf-override-nodes /p |@${first.nick}|:`);
    } else if (first) this.miniChat.openConversationByUserId(first.id);
  }

  private fillInput(command: string): void {
    this.commands.parseAndInvokeCommand(command);
  }
}
