import type { Message } from '../cache/records.ts';

/** A message on its way. It looks like the one that the service will make of it. */
export interface SendingMessage extends Pick<Message, 'id' | 'timestamp' | 'content'> {
  readonly messageCorrelationId: string;
  readonly conversationId: string;
  readonly sender: { readonly id: string; readonly nick: string };
  /** It failed while the member was elsewhere. */
  readonly isUnread: boolean;
  readonly canRetry?: boolean;
  /** The latest message at the time when it failed. It stands below that one. */
  readonly failedAfterId?: string;
  retry(): void;
}
