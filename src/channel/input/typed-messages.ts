import type { EditorState } from 'lexical';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { delay } from '#core/foundation/delay.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { mentionsAsTyped } from '#shell/autocomplete/input-history.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { CommandCall } from '#shell/commands/parse-command-call.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { giftCommand } from '../commands/gift-command.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $ActiveChannelService, $JoinChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { keptDraft } from './kept-draft.ts';
import { SentLines } from './sent-lines.ts';
import { separateMessages } from './separate-messages.ts';
import { toSentText } from './to-sent-text.ts';

/** How long all lines together may wait for the connection, in ms. */
const LONGEST_WAIT_MS = 30_000;
/**
 * How long to wait for the event of a message whose request was interrupted, in ms. The message may still have been
 * sent.
 */
const EVENT_DELAY_MS = 1000;
/** How often the client looks for such a message if the channel's messages can't be loaded. */
const MOST_TRIES = 5;

interface TypedMessage {
  readonly typed: string;
  /** The typed text with its mentions and smileys. */
  readonly state?: EditorState;
  readonly channel: ChannelModel;
}

interface TypedLine extends TypedMessage {
  /** A waiting line hasn't been sent yet, a sent one hasn't been answered, and a failed one returns to the input. */
  status: 'waiting' | 'sent' | 'failed';
}

/** The input for messages to the channel. */
export interface ChannelField {
  getText(): string;
  /** Inserts each text on a line of its own before the current text. */
  restoreTexts(texts: readonly (EditorState | string)[]): void;
}

/**
 * Sends the lines that the member types in a channel. If the connection is lost, lines wait until the member has
 * returned to the same channel, and are then sent one by one. Lines that can't be sent return to the input together, as
 * soon as the result of all lines is known.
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

  /** The lines that haven't arrived, in the order in which they were typed. */
  private lines: readonly TypedLine[] = [];
  private isSendingInTurn = false;
  /** The messages that the last input has left for the next one. */
  private halfTyped: readonly string[] = [];
  /** The messages in the input when lines last returned to it. */
  private returned: readonly string[] = [];
  private field: ChannelField | undefined;
  /** Ends the wait of all lines. Set by the first line that waits, until the member is back or all have returned. */
  private waitLimit: Promise<undefined> | undefined;
  /** The lines sent to the latest channel, until the result of all lines is known. */
  private sentLines: SentLines | undefined;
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
      this.halfTyped = [...keptDraft.take(id), ...this.halfTyped];
      this.fillField();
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
        this.lines = [];
        this.halfTyped = [];
        this.field = undefined;
      }),
    );
  }

  /** Registers the input and fills in the texts that the previous one has left. */
  registerField(field: ChannelField): Disposable {
    this.field = field;
    this.fillField();
    return {
      dispose: () => {
        if (this.field !== field) return;
        this.field = undefined;
        this.halfTyped = this.messagesIn(field);
      },
    };
  }

  /** Sends the text of the input. */
  async send(message: TypedMessage): Promise<void> {
    const { typed, channel } = message;
    const texts = separateMessages(typed, this.returned);
    this.returned = [];
    if (texts.length === 1) await this.sendMessage(message);
    else await Promise.all(texts.map(text => this.sendMessage({ typed: text, channel })));
  }

  private async sendMessage(message: TypedMessage): Promise<void> {
    const call = this.commandIn(message);
    if (call && this.commands.shouldInvoke(call, 'channel')) {
      await this.runAtOnce(call, message);
      return;
    }
    const line: TypedLine = { ...message, status: 'waiting' };
    this.lines = [...this.lines, line];
    if (this.isSendingInTurn) return;
    if (this.joins.isAway) await this.sendInTurn();
    else await this.sendLine(line);
  }

  /** Sends the waiting lines one by one, with those that are typed in the meantime at the end. */
  private async sendInTurn(): Promise<void> {
    this.isSendingInTurn = true;
    while (this.lines.some(isWaiting)) {
      await this.waitFor(this.joins.waitForReturn());
      const line = this.lines.find(isWaiting);
      if (!line) break;
      if (this.joins.isAway || this.dispose.disposed || this.active.joinedChannel !== line.channel) {
        for (const unsent of this.lines.filter(isWaiting)) unsent.status = 'failed';
      } else await this.sendLine(line);
    }
    this.isSendingInTurn = false;
    this.returnFailed();
  }

  private async sendLine(line: TypedLine): Promise<void> {
    line.status = 'sent';
    if (await this.sendNow(line)) this.lines = this.lines.filter(other => other !== line);
    else line.status = 'failed';
    this.returnFailed();
    // The page may have been hidden, and its draft stored, before the answer came.
    if (document.hidden && !this.dispose.disposed) this.keepDraft();
  }

  /** Runs a command of the client, which needs no connection. If it fails, it returns to its place among the lines. */
  private async runAtOnce(call: CommandCall, message: TypedMessage): Promise<void> {
    const { lines: earlier } = this;
    if (await this.run(call)) return;
    const place = this.lines.filter(line => earlier.includes(line)).length;
    this.lines = this.lines.toSpliced(place, 0, { ...message, status: 'failed' });
    this.returnFailed();
  }

  /** Sends a message. Resolves to true if it has arrived. */
  private async sendNow(message: TypedMessage): Promise<boolean> {
    const call = this.commandIn(message);
    if (call) return this.run(call);
    const text = toSentText(message.typed);
    if (this.sentLines?.channel !== message.channel) this.sentLines = new SentLines(message.channel, this.users);
    const { sentLines } = this;
    const result = await sentLines.send(text);
    if (!result.isError()) return true;
    if (result.value.kind === 'NetworkError' && (await this.hasArrived(text, sentLines))) return true;
    // During an outage, it isn't known whether the message has arrived.
    if (this.joins.isAway) this.snackbars.showChangeError(result.value);
    else this.snackbars.showGenericError();
    return false;
  }

  /** Looks for a message whose answer was lost. If it has arrived, it must not return to the input. */
  private async hasArrived(text: string, sentLines: SentLines): Promise<boolean> {
    for (let tries = 0; tries < MOST_TRIES; tries++) {
      await delay(EVENT_DELAY_MS);
      await this.waitFor(this.joins.waitForReturn());
      if (await sentLines.hasArrived(text)) return true;
      if (this.joins.isAway) return false;
      // Its event may be lost as well, because a broken connection isn't always noticed at once.
      if (await this.waitFor(this.joins.loadMissedMessages(sentLines.channel))) break;
    }
    return sentLines.hasArrived(text);
  }

  /** Waits for a promise, but not longer than all lines together may wait for the connection. */
  private async waitFor<T>(promise: Promise<T>): Promise<T | undefined> {
    this.waitLimit ??= delay(LONGEST_WAIT_MS).then(() => undefined);
    const value = await Promise.race([promise, this.waitLimit]);
    if (!this.joins.isAway) this.waitLimit = undefined;
    return value;
  }

  private async run(call: CommandCall): Promise<boolean> {
    try {
      const result = await this.commands.invokeCommand(call, 'channel');
      return result.isOk();
    } catch {
      // Without a channel, the command was sent directly to the service, which shows no error message.
      this.snackbars.showGenericError();
      return false;
    }
  }

  /** Returns the lines that couldn't be sent, in their order, as soon as the result of all others is known. */
  private returnFailed(): void {
    if (this.lines.some(({ status }) => status !== 'failed')) return;
    this.waitLimit = undefined;
    this.sentLines = undefined;
    if (!this.field || this.lines.length === 0) return;
    const { lines } = this;
    this.lines = [];
    this.restore(this.field, lines);
  }

  private restore(field: ChannelField, messages: readonly Pick<TypedMessage, 'typed' | 'state'>[]): void {
    const texts = messages.map(({ state, typed }) => (state ? typed : mentionsAsTyped(typed)));
    this.returned = [...texts, ...this.messagesIn(field)];
    field.restoreTexts(messages.map(({ state }, index) => state ?? texts[index]!));
  }

  private messagesIn(field: ChannelField): readonly string[] {
    return separateMessages(field.getText(), this.returned);
  }

  private fillField(): void {
    if (!this.field) return;
    const messages = this.halfTyped.map(typed => ({ typed }));
    this.halfTyped = [];
    if (messages.length > 0) this.restore(this.field, messages);
    this.returnFailed();
  }

  /** Stores the unsent texts for the next page, or for the same member's next login. */
  private keepDraft(): void {
    // A gift that may have been made doesn't return, because Enter would repeat it.
    const lines = this.lines.filter(
      line => line.status !== 'sent' || this.commandIn(line)?.commandName !== giftCommand,
    );
    const current = this.field ? this.messagesIn(this.field) : this.halfTyped;
    const texts = [...lines.map(({ typed }) => typed), ...current];
    if (this.userId) keptDraft.set(this.userId, texts.map(mentionsAsTyped));
  }

  private commandIn({ typed }: TypedMessage): CommandCall | undefined {
    return this.commands.tryParseCommandCall(toSentText(typed));
  }
}

const isWaiting = ({ status }: TypedLine) => status === 'waiting';
