/*
 * Holds the state and actions behind the input field of one conversation. The field hands its
 * editor to setEditor and its changes to onChange, which keeps the latest EditorState in text and
 * in the drafts; sendText passes the plain string on and removes the draft. If sending is refused,
 * the drafts are asked to restore the text, for which the constructor registers restoreText as a
 * callback. Camera presses lead to ImageSender or to a snackbar, depending on the ages. The quoted
 * message lives in the client conversation state, not in the model.
 */
import type { EditorState } from 'lexical';
import { computed } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { props } from '#core/container/dependencies.ts';
import { watchTruthy, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { $I18n, $KeyboardService } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import ageLimitPicture from '#ui/pictures/messenger/age-limit.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { Message } from '../../cache/records.ts';
import type { Partner } from '../../cache/use-partner.ts';
import { inputBarEvent } from '../../conversation-events.ts';
import type { MessengerImageService } from '../../pictures/messenger-image-service.ts';
import type { SendMessageService } from '../../sending/send-message-service.ts';
import {
  $ConversationDrafts,
  $MessengerConversationService,
  $MessengerImageService,
  $SendMessageService,
} from '../../service-ids.ts';
import type { ConversationDrafts } from '../../state/conversation-drafts.ts';
import type { MessengerConversationService } from '../../state/messenger-conversation-service.ts';
import type { SetLightboxSource } from '../lightbox/lightbox-source.ts';
import { getU16CameraState, type U16CameraState, u16Explanations } from './camera-state.ts';
import { ImageSender } from './image-sender.ts';
import { TypingSignals } from './typing-signals.ts';

export interface ConversationInputProps {
  conversationId: string;
  partner: Partner;
  messageSent: () => void;
  setLightboxSrc: SetLightboxSource;
}

/** Sends what the member writes, and stores unsent text as a draft. */
export class ConversationInputModel {
  static readonly inject = [
    props,
    $MessengerConversationService,
    $MessengerImageService,
    $SendMessageService,
    $UserService,
    $SnackbarService,
    $I18n,
    $ConversationDrafts,
    $KeyboardService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly state;
  private readonly typing;
  private readonly imageSender;
  private editor: RichTextEditorHandle | null = null;
  private hasSmileyBox = false;
  /** The current text in the editor's format. Undefined if there is none. */
  private text: EditorState | undefined;

  constructor(
    private readonly props: ConversationInputProps,
    conversations: MessengerConversationService,
    images: MessengerImageService,
    private readonly sending: SendMessageService,
    private readonly users: UserService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly drafts: ConversationDrafts,
    keyboard: KeyboardService,
  ) {
    const { conversationId, setLightboxSrc } = props;
    this.state = conversations.getOrCreateClientConversationState(conversationId);
    // Tracked, so that disposing the model also cancels the pending timer and sends a last stop
    // signal if typing was reported.
    this.typing = this.dispose.track(new TypingSignals(this.state));
    this.imageSender = new ImageSender(conversationId, images, snackbars, i18n, setLightboxSrc, props.messageSent);
    this.dispose.track(
      drafts.registerInput(conversationId, {
        restoreText: text => this.restoreText(text),
        // Delayed, because the view may still be inert during the press.
        focus: () => void setTimeout(() => this.editor?.focus()),
      }),
    );
    // The smiley box can belong to another input. Comparing the focusable with this editor gives
    // false in that case, and nothing is reported.
    this.dispose.track(
      watchValue(
        { name: 'Report the smiley box of a conversation' },
        () => keyboard.showSmileyBox,
        isOpen => this.reportSmileyBox(isOpen && keyboard.focusable === this.editor),
      ),
    );
    this.dispose.track(
      watchTruthy(
        { name: 'Answer the quoted message' },
        () => this.state.selectedMessageToQuote,
        () => this.editor?.focus(),
      ),
    );
  }

  get hasDraft(): boolean {
    return this.drafts.get(this.props.conversationId) !== undefined;
  }

  /**
   * A side whose age is unknown counts as old enough, also if there is no current user. An own age
   * of 20 and a partner age of 15 give 'receiver-u16'.
   */
  @computed get u16CameraState(): U16CameraState {
    return getU16CameraState(this.users.currentUser?.age, this.props.partner.age);
  }

  get quotedMessage(): Message | undefined {
    return this.state.selectedMessageToQuote;
  }

  /** Called before the field is painted, so that a draft is visible immediately. */
  readonly setEditor = (editor: RichTextEditorHandle | null) => {
    // Restores the draft only when an editor arrives and none was set before; a repeated call
    // would otherwise reset the editor. The check has to precede the assignment below, and restore
    // has to follow it, because it works on this.editor.
    const draft = editor && !this.editor ? this.drafts.get(this.props.conversationId) : undefined;
    this.editor = editor;
    if (draft) this.restore(draft);
  };

  readonly onChange = (text: string, state: EditorState) => {
    // restore puts the same object into text before it sets it in the editor, so identity tells a
    // restored state from typing. Compare before text is overwritten below; otherwise the partner
    // would be told that the member is typing as soon as a draft appears.
    const isRestored = state === this.text;
    this.text = text.trim() ? state : undefined;
    this.drafts.set(this.props.conversationId, this.text);
    if (!isRestored) this.typing.handleChange(text);
  };

  /**
   * Called when the field is removed. Stores the position of the caret for the case that a tablet was turned; moving
   * the caret triggers no change event.
   */
  readonly keepCaret = (state: EditorState) => {
    // Without the check, an empty field would leave a draft behind, and hasDraft would be true.
    if (this.hasDraft) this.drafts.set(this.props.conversationId, state);
  };

  readonly sendText = (text: string) => {
    const { conversationId } = this.props;
    // 'Hi\nyou\n' becomes 'Hi#you': trimming first keeps line breaks at the ends from turning into
    // #.
    const message = text.trim().replaceAll('\n', '#');
    // Taken before sending, because clearQuote and later changes replace these values while
    // onRefused may still need them.
    const { quotedMessage, text: written } = this;
    const onRefused = () => {
      // The quote returns only together with its text. If the member has begun another message,
      // the old quote must not attach to it.
      if (!written || !this.drafts.restoreText(conversationId, written)) return;
      if (quotedMessage) this.state.setSelectedMessageToQuote(quotedMessage);
    };
    if (quotedMessage) {
      this.sending.quoteMessage(conversationId, quotedMessage, message, { onRefused });
      this.clearQuote();
    } else {
      this.sending.sendMessage(conversationId, message, { onRefused });
    }
    this.drafts.set(conversationId, undefined);
    this.props.messageSent();
  };

  readonly clearQuote = () => {
    inputBarEvent.track('Inputbar_QuoteRemoved');
    this.state.clearSelectedMessageToQuote();
  };

  readonly handleCameraClick = () => {
    const { u16CameraState } = this;
    if (u16CameraState === 'normal') {
      inputBarEvent.track('InputBar_SendImage');
      this.imageSender.selectPicture();
      return;
    }
    const { text, subtext } = u16Explanations[u16CameraState];
    this.snackbars.showSnackbar({
      type: 'cameraU16',
      text: this.i18n.format(text),
      subtext: this.i18n.format(subtext),
      adornment: ageLimitPicture,
    });
  };

  /** Restores a refused text, unless the member is already writing another one. */
  private restoreText(text: EditorState): boolean {
    // A field with nothing but whitespace has no text here, so it doesn't block the restoring.
    // False tells the caller that the text was not put back, for example because the field is
    // unmounted.
    if (this.text || !this.editor) return false;
    this.restore(text);
    return true;
  }

  private reportSmileyBox(isOpen: boolean): void {
    // The field starts as false, so a box that was never open for this input reports no closing.
    if (isOpen === this.hasSmileyBox) return;
    this.hasSmileyBox = isOpen;
    inputBarEvent.track(isOpen ? 'SmileyboxOpened' : 'SmileyboxClosed');
  }

  private restore(text: EditorState): void {
    this.text = text;
    this.editor?.setState(text);
  }
}
