import { action, observable, observableRef } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { chatroomShownTrace, nicklistClosedTrace } from '#core/analytics/channel-trackers.ts';
import { props } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { lastOrUndefined } from '#core/foundation/lists.ts';
import { Bursts } from '#ui/lists/bursts.ts';
import { rowsPerBlock } from '#ui/lists/row-blocks.ts';
import type { MessageRow } from '../messages/message-row.ts';
import { type ChannelMessage, clientMessengerMessageType } from '../session/channel-message.ts';
import type { ChannelModel } from '../session/channel-model.ts';
import { maxChannelMessages } from '../session/message-lists.ts';
import { doMessagesBelongToSameSet } from './same-set.ts';

/** Maximum number of rows while the member is reading older messages. */
const MAX_ROWS = 5000;

export interface ChatHistoryProps {
  readonly channel: ChannelModel;
  readonly getMessages: (channel: ChannelModel) => readonly ChannelMessage[];
  /** True while the history isn't visible. New messages are only added when it is shown again. */
  readonly isInBackground?: boolean;
}

/** Converts the messages of a channel to rows, and adds messages that arrive in quick succession together. */
export class ChatHistoryModel {
  static readonly inject = [props, $UserService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor rows: readonly MessageRow[] = [];
  @observable accessor isScrolledToEnd = true;

  private lastAddedMessage: ChannelMessage | undefined;
  private readonly bursts = this.dispose.track(new Bursts<unknown>(() => this.addNewMessages()));

  constructor(
    private readonly props: ChatHistoryProps,
    private readonly users: UserService,
  ) {
    chatroomShownTrace.stop();
    nicklistClosedTrace.stop();
    this.addNewMessages();
    this.dispose.track(
      watchValue(
        { name: 'New message arrived' },
        () => (props.isInBackground ? undefined : this.messages),
        (messages, before) => {
          if (!messages) return;
          const newest = lastOrUndefined(messages);
          this.bursts.add(newest);
          // Shown at once: the member's own messages, a cleared list, and messages that arrived while the history was
          // in the background.
          if (!newest || !before || this.isOwn(newest)) this.bursts.flush();
        },
      ),
    );
  }

  @action('Update isScrolledToEnd')
  onScrolledToEndChanged(isAtEnd: boolean): void {
    this.isScrolledToEnd = isAtEnd;
  }

  private get messages(): readonly ChannelMessage[] {
    return this.props.getMessages(this.props.channel);
  }

  @action('Update render items')
  private addNewMessages(): void {
    const { messages, lastAddedMessage: last } = this;
    if (messages.length === 0) {
      this.lastAddedMessage = undefined;
      this.rows = [];
      return;
    }
    const lastIndex = last ? messages.lastIndexOf(last) : -1;
    const added = messages.slice(lastIndex + 1);
    if (added.length === 0) return;
    const rows = added.map((message, index) => this.createRow(message, added[index - 1] ?? last));
    this.lastAddedMessage = lastOrUndefined(added);
    // If a short list no longer contains the message of the last row, the list was cleared while the history was in the
    // background.
    const kept = lastIndex < 0 && messages.length <= maxChannelMessages ? [] : this.rows;
    this.rows = withoutOldest([...kept, ...rows], this.isScrolledToEnd ? maxChannelMessages : MAX_ROWS);
  }

  private createRow(message: ChannelMessage, previous: ChannelMessage | undefined): MessageRow {
    const isMirrored = message.__typename === clientMessengerMessageType;
    return {
      uniqueKey: rowKeyOf(message),
      message,
      text: isMirrored ? FormattedText.empty : FormattedText.read(message.formattedText),
      sender: this.props.channel.participants.get(senderOf(message).id)?.user,
      isFirstOfSet: !previous || !doMessagesBelongToSameSet(previous, message),
      isOwn: this.isOwn(message),
      isLastOfSet: true, // a row doesn't change later, even if the set continues
    };
  }

  private isOwn(message: ChannelMessage): boolean {
    return this.users.isCurrentUser(senderOf(message).id);
  }
}

const rowKeys = new WeakMap<ChannelMessage, string>();
let keyCount = 0;

/**
 * Returns the same key whenever the message is shown, so that the list finds its place again. The id isn't unique,
 * because messages may come from other channels.
 */
function rowKeyOf(message: ChannelMessage): string {
  const key = rowKeys.get(message) ?? String(++keyCount);
  rowKeys.set(message, key);
  return key;
}

export const senderOf = (message: ChannelMessage) =>
  message.__typename === clientMessengerMessageType ? message.message.sender : message.sender;

/**
 * Removes the oldest rows in whole blocks. Otherwise the rest of a block would be laid out again with every message.
 */
function withoutOldest(rows: readonly MessageRow[], most: number): readonly MessageRow[] {
  const surplus = Math.max(0, rows.length - most);
  return rows.slice(Math.ceil(surplus / rowsPerBlock) * rowsPerBlock);
}
