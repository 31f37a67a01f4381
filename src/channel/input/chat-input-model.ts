import type { EditorState } from 'lexical';
import { $ChannelAppViewerAnimationService } from '#apps/service-ids.ts';
import { sendChannelMessageEvent, slashCommandEnteredEvent } from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { watchTruthy } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $KeyboardService, $NativeShell } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { CommandCall } from '#shell/commands/parse-command-call.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import type { ChannelPresses } from '../messages/channel-presses.ts';
import { $ChannelPresses, $JoinChannelService } from '../service-ids.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { registerTextFieldOverrideCommands } from './text-field-override-commands.ts';
import { toSentText } from './to-sent-text.ts';

export interface ChatInputProps {
  readonly channel: ChannelModel;
  readonly messageWasSent: () => void;
}

/** Sends what the member writes, as a message or as a command. What doesn't get through comes back into the field. */
export class ChatInputModel {
  static readonly inject = [
    props,
    $CommandService,
    $SnackbarService,
    $KeyboardService,
    $NativeShell,
    $ChannelAppViewerAnimationService,
    $JoinChannelService,
    $ChannelPresses,
  ] as const;

  readonly dispose = Disposable.fn();

  editor: RichTextEditorHandle | null = null;

  private text = '';
  private state: EditorState | undefined;

  constructor(
    private readonly props: ChatInputProps,
    private readonly commands: CommandService,
    private readonly snackbars: SnackbarService,
    private readonly keyboard: KeyboardService,
    private readonly shell: NativeShell,
    private readonly drawer: ServiceOf<typeof $ChannelAppViewerAnimationService>,
    private readonly joins: JoinChannelService,
    private readonly presses: ChannelPresses,
  ) {}

  /** An app covers the whole chat. */
  get preventEvents(): boolean {
    return this.drawer.state === 'full';
  }

  componentDidMount(): void {
    const showKeyboard = () => void this.shell.keyboard.show().catch(() => {});
    for (const command of registerTextFieldOverrideCommands(this.commands, () => this.editor, showKeyboard)) {
      this.dispose.track(command);
    }
    this.dispose.track(
      watchTruthy(
        { name: 'Open the smiley box after a link', fireImmediately: true },
        () => this.joins.openSmileyBox,
        () => this.openSmileyBox(),
      ),
    );
  }

  readonly handleChange = (text: string, state: EditorState) => {
    // It belongs to a nick that the mouse has rested on. Whoever writes has turned to something else.
    if (text !== this.text) this.presses.closeQuickCard();
    this.text = text;
    this.state = state;
  };

  readonly sendText = async (typed: string) => {
    const { state } = this;
    this.props.messageWasSent();
    const isSent = await this.send(toSentText(typed));
    if (!isSent && state && !this.dispose.disposed && this.text === '') this.editor?.setState(state);
  };

  private async send(text: string): Promise<boolean> {
    const call = this.commands.tryParseCommandCall(text);
    if (call) {
      slashCommandEnteredEvent.track(`/-CommandEntered_${call.commandName}`);
      return this.run(call);
    }
    sendChannelMessageEvent.track('SendMessage_PublicMessage');
    const result = await this.props.channel.send(text);
    if (result.isError() && !this.dispose.disposed) this.snackbars.showGenericError();
    return result.isOk();
  }

  private async run(call: CommandCall): Promise<boolean> {
    try {
      const result = await this.commands.invokeCommand(call, 'channel');
      return result.isOk();
    } catch {
      // Without a channel it goes to the service by a way that only rejects.
      if (!this.dispose.disposed) this.snackbars.showGenericError();
      return false;
    }
  }

  private openSmileyBox(): void {
    if (!this.joins.getAndResetOpenSmileyBoxOnce() || !this.editor) return;
    this.editor.focus();
    this.keyboard.setFocusable(this.editor);
    if (!this.keyboard.showSmileyBox) this.keyboard.showSmileyBoxToggle();
  }
}
