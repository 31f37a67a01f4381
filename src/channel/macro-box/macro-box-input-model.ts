/*
 * Holds the state behind the menu's message input and sends what was typed. The editor reports
 * each change to handleChange, which keeps the latest rich state. On submit, send finds the
 * conversation, passes the text on as a single line and keeps a way to bring the rich state back.
 * Sending may outlive the menu, so the disposed flag decides where a refused text goes.
 */
import type { EditorState } from 'lexical';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { conversationWithParticipants } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $ConversationDrafts, $SendMessageService } from '#messenger/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { NamedMacroBoxUser } from './macro-box-user.ts';
import { macroBoxAnalyticsCategory } from './use-macro-box-tracking.ts';

export interface MacroBoxInputProps {
  readonly user: NamedMacroBoxUser;
}

/**
 * Sends a private message to the member of the menu. If that fails, the text returns to the input, or becomes the draft
 * of the conversation if the menu has been closed.
 */
export class MacroBoxInputModel {
  /**
   * Same order as the constructor parameters, so change both together.
   */
  static readonly inject = [
    props,
    $AuthenticatedClientService,
    $SendMessageService,
    $ConversationDrafts,
    $SnackbarService,
    $FirebaseAnalyticsService,
  ] as const;

  /**
   * Its disposed flag tells restoreText whether the menu is still there.
   */
  readonly dispose = Disposable.fn();

  private editor: RichTextEditorHandle | null = null;
  /**
   * The rich content as last reported. The plain text that send receives wouldn't be enough to
   * restore it.
   */
  private state: EditorState | undefined;
  /**
   * Makes the event for beginning to write occur once per menu, even if the input is emptied and
   * filled again.
   */
  private hasBegun = false;

  constructor(
    private readonly props: MacroBoxInputProps,
    private readonly connection: AuthenticatedClientService,
    private readonly sending: ServiceOf<typeof $SendMessageService>,
    private readonly drafts: ServiceOf<typeof $ConversationDrafts>,
    private readonly snackbars: SnackbarService,
    private readonly analytics: FirebaseAnalyticsService,
  ) {}

  /**
   * An arrow function, like the other callbacks, so that it keeps its "this" when it is passed to
   * the input.
   */
  readonly setEditor = (editor: RichTextEditorHandle | null) => {
    this.editor = editor;
  };

  readonly handleChange = (text: string, state: EditorState) => {
    this.state = state;
    if (!text || this.hasBegun) return;
    this.hasBegun = true;
    this.track('Message_Textentered');
  };

  /**
   * Trims the text first, so that line breaks at the ends don't become "#": " hi\nthere\n" is sent
   * as "hi#there".
   */
  readonly send = async (typed: string) => {
    // Taken before the await, because handleChange may replace the state while the conversation is
    // being looked up.
    const { state } = this;
    this.track('Message_Send');
    // A message is sent as a single line, in which "#" is a line break.
    const text = typed.trim().replace(/\r?\n/g, '#');
    // The lookup is needed just when the member's data has no conversation id. It gives undefined
    // if it fails.
    const conversationId = this.props.user.conversationId ?? (await this.findConversation());
    const restoreText = () => {
      if (!state) return;
      if (!this.dispose.disposed) this.editor?.prepend(state);
      else if (conversationId) this.drafts.restoreText(conversationId, state);
    };
    // Refusal is reported later through the callback, by which time the menu may be closed.
    if (conversationId) this.sending.sendMessage(conversationId, text, { onRefused: restoreText });
    else {
      this.snackbars.showGenericError();
      restoreText();
    }
  };

  /** Returns the id of the conversation with the member. It exists even before the first message. */
  private async findConversation(): Promise<string | undefined> {
    // Read at the time of the query, so that the client in use at that moment is asked.
    const { currentMv3Client } = this.connection;
    const ids = [this.props.user.id];
    const result = await currentMv3Client.queryWithResultPromise(conversationWithParticipants, { ids });
    return result.isOk() ? result.value?.id : undefined;
  }

  private track(action: string): void {
    this.analytics.logEvent(macroBoxAnalyticsCategory, action);
  }
}
