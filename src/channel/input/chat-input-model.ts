import { sendChannelMessageEvent, slashCommandEnteredEvent } from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { toSentText } from './to-sent-text.ts';

export interface ChatInputProps {
  readonly channel: ChannelModel;
  readonly messageWasSent: () => void;
}

/** Sends what the member writes, as a message or as a command. */
export class ChatInputModel {
  static readonly inject = [props, $CommandService, $SnackbarService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly props: ChatInputProps,
    private readonly commands: CommandService,
    private readonly snackbars: SnackbarService,
  ) {}

  readonly sendText = async (typed: string) => {
    const text = toSentText(typed);
    const call = this.commands.tryParseCommandCall(text);
    this.props.messageWasSent();
    if (call) {
      slashCommandEnteredEvent.track(`/-CommandEntered_${call.commandName}`);
      await this.commands.invokeCommand(call, 'channel');
      return;
    }
    sendChannelMessageEvent.track('SendMessage_PublicMessage');
    const result = await this.props.channel.send(text);
    if (result.isError() && !this.dispose.disposed) this.snackbars.showGenericError();
  };
}
