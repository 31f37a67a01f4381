import { UnansweredError } from '#connection/client/call-errors.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { CommandContext, CommandService } from '#shell/commands/command-service.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import { $CommandService, $CommandWithoutChannelService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import { giftCommand } from './gift-command.ts';

const texts = defineTexts({
  title: {
    id: 'channel.unanswered-gift.title',
    de: 'Keine Antwort vom Server.',
    en: 'No answer from the server.',
  },
  advice: {
    id: 'channel.unanswered-gift.advice',
    de: 'Schau erst auf deinen Murvelstand, bevor du es noch einmal versuchst.',
    en: 'Look at your Murvel balance before you try again.',
  },
});

/** Sends commands that the client doesn't run itself to the channel, or to the service if there is no channel. */
export class ChannelCommandsService {
  static readonly inject = [
    $CommandService,
    $ActiveChannelService,
    $CommandWithoutChannelService,
    $SnackbarService,
    $I18n,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    private readonly active: ActiveChannelService,
    private readonly withoutChannel: CommandWithoutChannelService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {
    this.dispose.track([
      commands.setFallbackCommandHandler({ invoke: (...call) => this.handleUnknownCommand(...call) }),
    ]);
    this.dispose.track(
      commands.registerCommand({ commandName: 'clear', invoke: async () => active.activeChannel?.clearMessages() }),
    );
  }

  private async handleUnknownCommand(commandName: string, parameter: string, context?: CommandContext) {
    const { joinedChannel } = this.active;
    if (!joinedChannel) {
      const outcome = await this.withoutChannel.invokeCommand(commandName, parameter);
      return outcome === 'SendSlashCommandSuccess';
    }
    this.commands.invokeListeners({ commandName, parameter }, context);
    const result = await joinedChannel.send(`/${commandName} ${parameter}`);
    if (!result.isError()) return true;
    const { value: error } = result;
    if (commandName === giftCommand && error.kind === 'NetworkError' && error.error instanceof UnansweredError) {
      // The gift may have been made, so its command doesn't return to the input, where Enter would repeat it.
      this.showUnansweredGift();
      return true;
    }
    this.snackbars.showChangeError(error);
    // A typed command counts as failed, so that its text returns to the field.
    return context !== 'channel';
  }

  private showUnansweredGift(): void {
    const [text, subtext] = [texts.title, texts.advice].map(message => this.i18n.format(message));
    this.snackbars.showErrorSnackbarWithDefaults({ type: 'unanswered', text, subtext });
  }
}
