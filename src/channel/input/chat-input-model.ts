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
import { $CommandService } from '#shell/service-ids.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import type { ChannelPresses } from '../messages/channel-presses.ts';
import { $ChannelPresses, $JoinChannelService, $TypedMessages } from '../service-ids.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { registerTextFieldOverrideCommands } from './text-field-override-commands.ts';
import { toSentText } from './to-sent-text.ts';
import type { ChannelField, TypedMessages } from './typed-messages.ts';

export interface ChatInputProps {
  readonly channel: ChannelModel;
  readonly messageWasSent: () => void;
}

/** Handles the text that the member types, and changes to it by links and apps. */
export class ChatInputModel {
  static readonly inject = [
    props,
    $CommandService,
    $KeyboardService,
    $NativeShell,
    $ChannelAppViewerAnimationService,
    $JoinChannelService,
    $ChannelPresses,
    $TypedMessages,
  ] as const;

  readonly dispose = Disposable.fn();

  editor: RichTextEditorHandle | null = null;

  private text = '';
  private state: EditorState | undefined;

  constructor(
    private readonly props: ChatInputProps,
    private readonly commands: CommandService,
    private readonly keyboard: KeyboardService,
    private readonly shell: NativeShell,
    private readonly drawer: ServiceOf<typeof $ChannelAppViewerAnimationService>,
    private readonly joins: JoinChannelService,
    private readonly presses: ChannelPresses,
    private readonly messages: TypedMessages,
  ) {}

  /** True while an app covers the whole chat. */
  get preventEvents(): boolean {
    return this.drawer.state === 'full';
  }

  componentDidMount(): void {
    const field: ChannelField = {
      getText: () => this.text,
      restoreTexts: texts => {
        for (const text of texts.toReversed()) this.editor?.prepend(text);
      },
    };
    this.dispose.track(this.messages.registerField(field));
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
    // The quick card of a nick opens when the mouse rests on it, and would stay open while the member types.
    if (text !== this.text) this.presses.closeQuickCard();
    this.text = text;
    this.state = state;
  };

  readonly sendText = (typed: string) => {
    const { messageWasSent, channel } = this.props;
    const call = this.commands.tryParseCommandCall(toSentText(typed));
    if (call) slashCommandEnteredEvent.track(`/-CommandEntered_${call.commandName}`);
    else sendChannelMessageEvent.track('SendMessage_PublicMessage');
    messageWasSent();
    this.messages.send({ typed, state: this.state, channel });
  };

  private openSmileyBox(): void {
    if (!this.joins.getAndResetOpenSmileyBoxOnce() || !this.editor) return;
    this.editor.focus();
    this.keyboard.setFocusable(this.editor);
    if (!this.keyboard.showSmileyBox) this.keyboard.showSmileyBoxToggle();
  }
}
