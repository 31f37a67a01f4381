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
import { $ActiveChannelService, $JoinChannelService, $SentLines } from '../service-ids.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { keptDraft } from './kept-draft.ts';
import type { SentLines } from './sent-lines.ts';
import { separateMessages } from './separate-messages.ts';
import { toSentText } from './to-sent-text.ts';

/** How long all lines together may wait for the connection, in ms. */
const LONGEST_WAIT_MS = 30_000;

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
    $SentLines,
    $UserService,
    $AuthService,
  ] as const;

  readonly dispose = Disposable.fn();

  /** The lines that aren't known to have arrived, in the order in which they were typed. */
  private lines: readonly TypedLine[] = [];
  private isSendingInTurn = false;
  /** The messages in the input when it was last filled, or those that are kept for the next one. */
  private draft: readonly string[] = [];
  private field: ChannelField | undefined;
  /** When the first line had to wait. Set until the member is back or all lines have returned. */
  private stuckSince: number | undefined;
  private userId = '';

  constructor(
    private readonly active: ActiveChannelService,
    private readonly joins: JoinChannelService,
    private readonly commands: CommandService,
    private readonly snackbars: SnackbarService,
    private readonly sentLines: SentLines,
    users: UserService,
    auth: AuthService,
  ) {
    users.getCurrentUser().then(({ id }) => {
      this.userId = id;
      this.restore(keptDraft.take(id).map(typed => ({ typed })));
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
        this.draft = [];
        this.field = undefined;
      }),
    );
  }

  /** Registers the input and fills in the texts that the previous one has left. */
  registerField(field: ChannelField): Disposable {
    const draft = this.getDraft();
    this.draft = [];
    this.field = field;
    this.restore(draft.map(typed => ({ typed })));
    this.returnFailed();
    return {
      dispose: () => {
        if (this.field !== field) return;
        this.draft = this.getDraft();
        this.field = undefined;
      },
    };
  }

  /** Sends the text of the input. */
  async send(message: TypedMessage): Promise<void> {
    const { typed, channel } = message;
    const texts = separateMessages(typed, this.draft);
    this.draft = [];
    const messages = texts.length === 1 ? [message] : texts.map(text => ({ typed: text, channel }));
    for (const each of messages) {
      const call = this.commandIn(each);
      if (call && this.commands.shouldInvoke(call, 'channel')) this.runAtOnce(call, each);
      else this.lines = [...this.lines, { ...each, status: 'waiting' }];
    }
    if (this.isSendingInTurn) return;
    const [line, ...others] = this.lines.filter(isWaiting);
    // The service might store lines that are sent at the same time in another order.
    if (this.joins.isAway || others.length > 0) await this.sendInTurn();
    else if (line) await this.sendLine(line);
  }

  /** Sends the waiting lines one by one, with those that are typed in the meantime at the end. */
  private async sendInTurn(): Promise<void> {
    this.isSendingInTurn = true;
    for (let line = this.lines.find(isWaiting); line; line = this.lines.find(isWaiting)) {
      const isBack = await this.waitForReturn();
      // A logout has discarded the line.
      if (!this.lines.includes(line)) continue;
      if (isBack && this.active.joinedChannel === line.channel) await this.sendLine(line);
      else line.status = 'failed';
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
    const error = await this.sentLines.send(message.channel, toSentText(message.typed), this.waitForReturn);
    if (!error) return true;
    // During an outage, it isn't known whether the message has arrived.
    if (this.joins.isAway) this.snackbars.showChangeError(error);
    else this.snackbars.showGenericError();
    return false;
  }

  /** Waits until the member is back in the channel. Resolves to false if the lines have waited too long together. */
  private readonly waitForReturn = async (): Promise<boolean> => {
    while (this.joins.isAway) {
      this.stuckSince ??= Date.now();
      const rest = this.stuckSince + LONGEST_WAIT_MS - Date.now();
      if (rest <= 0) return false;
      await Promise.race([this.joins.waitForReturn(), delay(rest)]);
    }
    this.stuckSince = undefined;
    return !this.dispose.disposed;
  };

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
    this.stuckSince = undefined;
    if (!this.field) return;
    const { lines } = this;
    this.lines = [];
    this.restore(lines);
  }

  /** Puts messages before those in the input, or before the ones that are kept for the next input. */
  private restore(messages: readonly Pick<TypedMessage, 'typed' | 'state'>[]): void {
    if (messages.length === 0) return;
    const texts = messages.map(({ state, typed }) => (state ? typed : mentionsAsTyped(typed)));
    this.draft = [...texts, ...this.getDraft()];
    this.field?.restoreTexts(messages.map(({ state }, index) => state ?? texts[index]!));
  }

  /** Returns the messages in the input, or those for the next one. */
  private getDraft(): readonly string[] {
    return this.field ? separateMessages(this.field.getText(), this.draft) : this.draft;
  }

  /** Stores the unsent texts for the next page, or for the same member's next login. */
  private keepDraft(): void {
    // A gift that may have been made doesn't return, because Enter would repeat it.
    const lines = this.lines.filter(
      line => line.status !== 'sent' || this.commandIn(line)?.commandName !== giftCommand,
    );
    const texts = [...lines.map(({ typed }) => typed), ...this.getDraft()];
    if (this.userId) keptDraft.set(this.userId, texts.map(mentionsAsTyped));
  }

  private commandIn({ typed }: TypedMessage): CommandCall | undefined {
    return this.commands.tryParseCommandCall(toSentText(typed));
  }
}

const isWaiting = ({ status }: TypedLine) => status === 'waiting';
