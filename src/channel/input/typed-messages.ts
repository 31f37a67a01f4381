import type { EditorState } from 'lexical';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { delay } from '#core/foundation/delay.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { mentionsAsTyped } from '#shell/autocomplete/input-history.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { CommandCall } from '#shell/commands/parse-command-call.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $ActiveChannelService, $JoinChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import type { ChannelMessage } from '../session/channel-message.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { keptDraft } from './kept-draft.ts';
import { toSentText } from './to-sent-text.ts';

const LONGEST_WAIT_MS = 30_000;
/**
 * How long to wait for the event of a message whose request was interrupted, in ms. The message may still have been
 * sent.
 */
const EVENT_DELAY_MS = 1000;

interface TypedText {
  readonly typed: string;
  /** The typed text with its mentions and smileys. */
  readonly state?: EditorState;
}

interface TypedMessage extends TypedText {
  readonly channel: ChannelModel;
}

/** The input for messages to the channel. */
export interface ChannelField {
  getText(): string;
  /** Inserts each text on a line of its own before the current text. */
  restoreTexts(texts: readonly (EditorState | string)[]): void;
}

/**
 * Sends the messages that the member types in a channel. If the connection is lost, messages wait until the member has
 * returned to the same channel, and are then sent one by one. Messages that can't be sent return to the input.
 */
export class TypedMessages {
  static readonly inject = [
    $ActiveChannelService,
    $JoinChannelService,
    $CommandService,
    $SnackbarService,
    $UserService,
    $AuthService,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly waiting: TypedMessage[] = [];
  /** Messages that were sent at once and may still return to the input. */
  private readonly unanswered = new Set<TypedMessage>();
  private readonly failed = new Set<TypedMessage>();
  private field: ChannelField | undefined;
  /** Texts to return to the next input, while there is none because the member isn't in a channel. */
  private readonly unsentTexts: TypedText[] = [];
  private userId = '';

  constructor(
    private readonly active: ActiveChannelService,
    private readonly joins: JoinChannelService,
    private readonly commands: CommandService,
    private readonly snackbars: SnackbarService,
    private readonly users: UserService,
    auth: AuthService,
  ) {
    users.getCurrentUser().then(({ id }) => {
      this.userId = id;
      this.returnTexts([{ typed: keptDraft.take(id) }]);
    });
    const keep = () => this.keepDraft();
    // A phone may end a page in the background without another event.
    for (const event of ['visibilitychange', 'pagehide']) {
      window.addEventListener(event, keep);
      this.dispose.track(() => window.removeEventListener(event, keep));
    }
    this.dispose.track(keep);
    this.dispose.track(
      auth.onBeforeVoluntaryLogout.sub(() => {
        this.waiting.length = 0;
        this.unanswered.clear();
        this.failed.clear();
        this.unsentTexts.length = 0;
        this.field = undefined;
      }),
    );
  }

  /** Registers the input and fills in the texts that the previous one has left. */
  registerField(field: ChannelField): Disposable {
    this.field = field;
    this.returnTexts(this.unsentTexts.splice(0));
    return {
      dispose: () => {
        if (this.field !== field) return;
        this.field = undefined;
        this.unsentTexts.push({ typed: field.getText() });
      },
    };
  }

  async send(message: TypedMessage): Promise<void> {
    const isDelayed = this.joins.isAway || this.waiting.length > 0;
    const isLocal = this.runsInClient(message);
    if (isLocal) {
      if (!(await this.sendNow(message))) this.returnTexts([message]);
      return;
    }
    if (!isDelayed) {
      this.unanswered.add(message);
      if (await this.sendNow(message)) this.unanswered.delete(message);
      else this.failed.add(message);
      this.returnFailed();
      return;
    }
    this.waiting.push(message);
    if (this.waiting.length === 1) await this.sendWaiting();
  }

  private async sendWaiting(): Promise<void> {
    let refused = 0;
    // Messages typed in the meantime are added to the end of the queue. Refused ones stay at its start until the end.
    while (refused < this.waiting.length) {
      const message = this.waiting[refused]!;
      await this.waitUntilBack();
      if (this.joins.isAway || this.dispose.disposed || this.active.joinedChannel !== message.channel) break;
      if (await this.sendNow(message)) this.waiting.splice(refused, 1);
      else refused++;
    }
    this.returnTexts(this.waiting.splice(0));
  }

  private waitUntilBack(): Promise<void> {
    return Promise.race([this.joins.waitForReturn(), delay(LONGEST_WAIT_MS)]);
  }

  private runsInClient({ typed }: TypedMessage): boolean {
    const call = this.commands.tryParseCommandCall(toSentText(typed));
    return call !== undefined && this.commands.shouldInvoke(call, 'channel');
  }

  /** Sends a message. Resolves to true if it has arrived. */
  private async sendNow({ typed, channel }: TypedMessage): Promise<boolean> {
    const text = toSentText(typed);
    const call = this.commands.tryParseCommandCall(text);
    if (call) return this.run(call);
    const before = channel.getMessages();
    const result = await channel.send(text);
    if (!result.isError()) return true;
    if (result.value.kind === 'NetworkError') {
      await delay(EVENT_DELAY_MS);
      await this.waitUntilBack();
      if (channel.getMessages().some(message => !before.includes(message) && this.isOwn(message, text))) return true;
    }
    if (!this.dispose.disposed) this.snackbars.showGenericError();
    return false;
  }

  private isOwn(message: ChannelMessage, text: string): boolean {
    if (message.__typename !== 'ChannelMsgPublic' || !this.users.isCurrentUser(message.sender.id)) return false;
    return wordsOf(FormattedText.asText(FormattedText.read(message.formattedText), false)) === wordsOf(text);
  }

  private async run(call: CommandCall): Promise<boolean> {
    try {
      const result = await this.commands.invokeCommand(call, 'channel');
      return result.isOk();
    } catch {
      // Without a channel, the command was sent directly to the service, which shows no error message.
      if (!this.dispose.disposed) this.snackbars.showGenericError();
      return false;
    }
  }

  /** Returns the failed messages together, in their order, as soon as the result of all others is known. */
  private returnFailed(): void {
    if (this.failed.size < this.unanswered.size) return;
    this.returnTexts([...this.unanswered]);
    this.unanswered.clear();
    this.failed.clear();
  }

  private returnTexts(texts: readonly TypedText[]): void {
    const written = texts.filter(({ typed }) => typed);
    if (!this.field) this.unsentTexts.push(...written);
    else if (written.length > 0)
      this.field.restoreTexts(written.map(({ state, typed }) => state ?? mentionsAsTyped(typed)));
  }

  /** Stores the unsent texts for the next page, or for the same member's next login. */
  private keepDraft(): void {
    const texts = [...this.unanswered, ...this.waiting, ...this.unsentTexts].map(({ typed }) => typed);
    const text = [...texts, this.field?.getText()].filter(Boolean).join('\n');
    if (this.userId) keptDraft.set(this.userId, mentionsAsTyped(text));
  }
}

/** Returns only the words of a text, because the service formats smileys and mentions differently. */
const wordsOf = (text: string) =>
  text
    .replace(/:[^\s:]+:/g, ' ')
    .match(/[\p{L}\p{N}]+/gu)
    ?.join(' ');
