/*
 * Turns messages into list rows and repeats as little work as possible when they change. A build
 * first puts the sending messages in their places, then finds the last saved mark before the first
 * change, copies the rows up to it and continues the loop from its state. Rows that come out equal
 * to earlier ones are replaced by the earlier objects. The messages, rows and marks of one build
 * are the basis of the next, so an instance should serve a single conversation.
 */
import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import type { ConversationHistory } from '../../cache/conversation-history.ts';
import type { Message } from '../../cache/records.ts';
import type { SendingImage } from '../../state/sending-images-state.ts';
import type { SendingMessage } from '../../state/sending-message.ts';
import { type HistoryItem, isSending, type MessageItem, type RowGap } from './history-items.ts';
import { placeSendingMessages } from './place-sending-messages.ts';

interface HistoryInput {
  readonly messages: readonly Message[];
  readonly sendingMessages: readonly SendingMessage[];
  readonly sendingImages: readonly SendingImage[];
  /** The last message read before new ones arrived. */
  readonly lastReadId: string | undefined;
  readonly activeUserId: string;
  readonly keyOf: ConversationHistory['keyOf'];
  /** Returns the same text for all times of a day. */
  readonly dayLabelOf: (time: number) => string;
}

interface Group {
  readonly senderId: string;
  readonly day: string;
}

/** The state after a number of messages, from which the following rows can be built again. */
interface Mark {
  /**
   * Counts sending messages too. The item count is usually higher, because dividers and retry rows
   * are included.
   */
  readonly messageCount: number;
  readonly itemCount: number;
  readonly group: Group | undefined;
  /** True if the divider before the unread messages comes before the partner's next message. */
  readonly isDividerDue: boolean;
  /**
   * The space for the next row, which depends on the row before it.
   */
  readonly gap: RowGap;
  readonly time: number;
}

const start: Mark = { messageCount: 0, itemCount: 0, group: undefined, isDividerDue: false, gap: 'none', time: 0 };
const MESSAGES_BETWEEN_MARKS = 50;

type PlacedMessages = readonly (Message | SendingMessage)[];

/**
 * Builds the rows of a conversation: its messages, grouped by sender and day, with dividers between the groups.
 * Unchanged rows keep their objects and aren't rendered again.
 */
export class MessageItems {
  /**
   * Keyed by the message object, so an entry can be freed together with its message.
   */
  private readonly messageItems = new WeakMap<Message | SendingMessage, MessageItem>();
  /**
   * These rows have no message object to be found by, so their unique key is used.
   */
  private readonly otherItems = new Map<string, HistoryItem>();

  private input: HistoryInput | undefined;
  private placed: PlacedMessages = [];
  private items: readonly HistoryItem[] = [];
  private marks: readonly Mark[] = [];

  /** Starts at the first change, so that a new message costs the same in long and short conversations. */
  build(input: HistoryInput): readonly HistoryItem[] {
    const { lastReadId, activeUserId, dayLabelOf } = input;
    const placed = placeSendingMessages(input.messages, input.sendingMessages);
    const marks = this.findMarksBeforeChange(input, placed);
    const { messageCount, itemCount, ...state } = marks.at(-1) ?? start;
    const items = this.items.slice(0, itemCount);
    let { group, isDividerDue, gap, time } = state;

    for (let index = messageCount; index < placed.length; index++) {
      // A mark holds the state before the message at this index. The second condition avoids
      // saving the mark that the loop started from again: after resuming at 100, the next one is
      // saved at 150.
      if (index % MESSAGES_BETWEEN_MARKS === 0 && index > messageCount) {
        marks.push({ messageCount: index, itemCount: items.length, group, isDividerDue, gap, time });
      }
      const message = placed[index]!;
      const senderId = message.sender.id;
      // Never goes back in time, even if the device's clock is slow.
      time = Math.max(time, Number(message.timestamp));
      // If a message from hour 12 is followed by one stamped hour 2, the time stays at 12 and no
      // divider for an earlier day appears.
      const day = dayLabelOf(time);
      const isOwn = senderId === activeUserId;
      const isFirstUnread = isDividerDue && !isOwn;
      // The unread divider starts a new group even if the sender and the day stay the same.
      const isFirstOfGroup = group?.senderId !== senderId || group.day !== day || isFirstUnread;
      if (isFirstOfGroup) {
        // If both dividers are due, this one comes first and takes the gap left by the previous
        // row.
        if (isFirstUnread) {
          isDividerDue = false;
          items.push(this.keep({ type: 'unreadDivider', uniqueKey: 'unread-divider', gap }));
          gap = 'small';
        }
        if (group?.day !== day) {
          items.push(this.keep({ type: 'timeDivider', uniqueKey: `time-divider-${day}`, gap, time: day }));
          gap = 'small';
        }
        group = { senderId, day };
      }

      const uniqueKey = isSending(message) ? message.id : input.keyOf(message);
      items.push(this.keepMessage({ type: 'message', uniqueKey, gap, message, isOwn, isFirstOfGroup }));
      gap = 2;
      if (isSending(message) && message.canRetry) {
        const { retry } = message;
        items.push(this.keep({ type: 'retryMessage', uniqueKey: `${uniqueKey}-retry`, gap: 'tiny', retry }));
        gap = 'base';
      }
      // Set after the row was added, so the divider can appear below this message at the earliest.
      // If no message from the partner follows, there is none.
      if (message.id === lastReadId) isDividerDue = true;
    }
    this.input = input;
    this.placed = placed;
    this.marks = marks;
    // The copy has the message rows alone, while the image rows below go into the returned array
    // and are gone through on each build.
    this.items = [...items];
    for (const sendingImage of input.sendingImages) {
      // After a message from the partner, the first of two images has an arrow and the second
      // doesn't, because the group is now the member's own.
      const hasArrow = group?.senderId !== activeUserId;
      group = { senderId: activeUserId, day: '' };
      const { image: uniqueKey, canRetry, retry } = sendingImage;
      items.push(this.keep({ type: 'sendingImage', uniqueKey, gap, sendingImage, hasArrow }));
      if (canRetry)
        items.push(this.keep({ type: 'retryMessage', uniqueKey: `${uniqueKey}-retry`, gap: 'tiny', retry }));
      gap = 'small';
    }
    return items;
  }

  /**
   * The filtered array is a new one, so the caller can add marks to it without changing the saved
   * ones.
   */
  private findMarksBeforeChange(input: HistoryInput, placed: PlacedMessages): Mark[] {
    const { input: before } = this;
    if (
      !before ||
      before.lastReadId !== input.lastReadId ||
      before.activeUserId !== input.activeUserId ||
      before.dayLabelOf !== input.dayLabelOf
    ) {
      return [];
    }
    // Messages are compared by identity. If the message at index 70 of 130 was replaced, the mark
    // at 50 remains, the one at 100 is dropped, and the rows are built again from index 50.
    const firstChange = placed.findIndex((message, index) => message !== this.placed[index]);
    const unchanged = firstChange < 0 ? placed.length : firstChange;
    return this.marks.filter(({ messageCount }) => messageCount <= unchanged);
  }

  private keepMessage(item: MessageItem): MessageItem {
    const known = this.messageItems.get(item.message);
    if (
      known?.uniqueKey === item.uniqueKey &&
      known.gap === item.gap &&
      known.isOwn === item.isOwn &&
      known.isFirstOfGroup === item.isFirstOfGroup
    ) {
      return known;
    }
    this.messageItems.set(item.message, item);
    return item;
  }

  private keep(item: HistoryItem): HistoryItem {
    const known = this.otherItems.get(item.uniqueKey);
    if (known && shallowEqual(known, item)) return known;
    this.otherItems.set(item.uniqueKey, item);
    return item;
  }
}
