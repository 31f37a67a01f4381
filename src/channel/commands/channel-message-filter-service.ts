import { $UserService } from '#connection/service-ids.ts';
import type { CurrentUser, UserService } from '#connection/user/user-service.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { SpokenMessage } from '../session/channel-message.ts';

const texts = defineTexts({
  io: {
    id: 'channel.messageFilter.io.enabled',
    de: 'Es werden ab jetzt nur wichtige Nachrichten angezeigt.',
    en: 'From now on, only important messages will be displayed.',
  },
  po: {
    id: 'channel.messageFilter.po.enabled',
    de: 'Es werden ab jetzt nur private Nachrichten angzeigt.',
    en: 'From now on, only private messages will be displayed.',
  },
  disabled: {
    id: 'channel.messageFilter.disabled',
    de: 'Es werden wieder alle Nachrichten angezeigt.',
    en: 'All messages are displayed again.',
  },
});

type Filter = 'io' | 'po';

const filterByCommand = { io: 'io', po: 'po', privateonly: 'po' } as const;

/**
 * Lets members hide messages of others for a while. "/io" only shows messages that contain their nick, "/po" only
 * private ones.
 */
export class ChannelMessageFilterService {
  static readonly inject = [$CommandService, $UserService, $SnackbarService, $I18n] as const;

  readonly dispose = Disposable.fn();

  private activeFilter: Filter | undefined;

  constructor(
    commands: CommandService,
    private readonly users: UserService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {
    for (const [commandName, filter] of Object.entries(filterByCommand)) {
      this.dispose.track(commands.registerCommand({ commandName, invoke: async () => this.toggle(filter) }));
    }
  }

  /** Called for new messages only. Messages that are already visible aren't removed. */
  shouldFilterChannelMessage({ __typename, sender, formattedText }: SpokenMessage): boolean {
    const { currentUser } = this.users;
    if (!this.activeFilter || !currentUser || sender.id === currentUser.id) return false;
    if (__typename !== 'ChannelMsgPublic' && __typename !== 'ChannelMsgAction') return false;
    return this.activeFilter === 'po' || !isNamed(currentUser, FormattedText.asText(FormattedText.read(formattedText)));
  }

  disableAllFilters(): void {
    this.activeFilter = undefined;
  }

  private toggle(filter: Filter): void {
    this.activeFilter = this.activeFilter === filter ? undefined : filter;
    const type = this.activeFilter ? `${filter}FilterEnabled` : 'filterDisabled';
    this.snackbars.showSnackbar({ type, text: this.i18n.format(texts[this.activeFilter ?? 'disabled']) });
  }
}

/** Whether the text contains one of the member's nicks, even as part of a word. */
function isNamed({ nick, aliasNicks }: CurrentUser, text: string): boolean {
  const lowerCased = text.toLowerCase();
  return [nick, ...aliasNicks].some(name => lowerCased.includes(name.toLowerCase()));
}
