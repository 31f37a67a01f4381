/*
 * Keeps the messages in an array that is replaced on a change and not modified, since
 * observableRef notifies observers of a new reference but not of changes inside it. Entries are
 * found by their correlation id, and an id that matches none leaves them as they are.
 */
import { actionBound, observableRef } from 'mobx';
import type { SendingMessage } from './sending-message.ts';

/** The messages of one conversation that are being sent, in order. */
export class SendingMessagesState {
  @observableRef private accessor _messages: readonly SendingMessage[] = [];

  get messages(): readonly SendingMessage[] {
    return this._messages;
  }

  has(messageCorrelationId: string): boolean {
    return this._messages.some(message => message.messageCorrelationId === messageCorrelationId);
  }

  @actionBound add(message: SendingMessage): void {
    this._messages = [...this._messages, message];
  }

  @actionBound enableRetry(messageCorrelationId: string, failedAfterId?: string | null): void {
    // The timestamp moves to the time of the failure. An omitted failedAfterId overwrites an
    // earlier one with undefined, because the key is still part of the change.
    this.change(messageCorrelationId, { canRetry: true, timestamp: String(Date.now()), failedAfterId });
  }

  @actionBound disableRetry(messageCorrelationId: string): void {
    this.change(messageCorrelationId, { canRetry: false });
  }

  @actionBound markAsUnread(messageCorrelationId: string): void {
    this.change(messageCorrelationId, { isUnread: true });
  }

  /** Removes the unread marks, because the member has opened the conversation. */
  @actionBound markAllAsUnread(): void {
    // Without this check, map would create a new array and notify observers although no message is
    // marked.
    if (!this._messages.some(({ isUnread }) => isUnread)) return;
    this._messages = this._messages.map(message => (message.isUnread ? { ...message, isUnread: false } : message));
  }

  @actionBound removeByMessageCorrelationId(messageCorrelationId: string): void {
    // The history also reports names that belong to pictures, and these remove nothing here.
    this._messages = this._messages.filter(message => message.messageCorrelationId !== messageCorrelationId);
  }

  private change(messageCorrelationId: string, changed: Partial<SendingMessage>): void {
    this._messages = this._messages.map(message =>
      message.messageCorrelationId === messageCorrelationId ? { ...message, ...changed } : message,
    );
  }
}
