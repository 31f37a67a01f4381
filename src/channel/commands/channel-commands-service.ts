import { isUnanswered } from '#connection/client/call-errors.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { CommandContext, CommandService } from '#shell/commands/command-service.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import { $CommandService, $CommandWithoutChannelService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import { giftCommand } from './gift-command.ts';

const texts = defineTexts({
  checkBalance: {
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
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    private readonly active: ActiveChannelService,
    private readonly withoutChannel: CommandWithoutChannelService,
    private readonly snackbars: SnackbarService,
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
    const isGift = commandName === giftCommand;
    this.snackbars.showChangeError(result.value, isGift ? texts.checkBalance : undefined);
    // A typed command counts as failed, so that its text returns to the field. If a gift may have been made, it doesn't
    // return, because Enter would repeat it.
    return context !== 'channel' || (isGift && isUnanswered(result.value));
  }
}
