import type { Message } from '../cache/records.ts';

/** A message that is being sent. It has the same fields as the final message, so that it looks the same. */
export interface SendingMessage extends Pick<Message, 'id' | 'timestamp' | 'content'> {
  readonly messageCorrelationId: string;
  readonly conversationId: string;
  readonly sender: { readonly id: string; readonly nick: string };
  /** True if it failed while another conversation was open. */
  readonly isUnread: boolean;
  readonly canRetry?: boolean;
  /**
   * The latest message at the time of the failure. The failed message is shown below it. Null if the conversation was
   * empty.
   */
  readonly failedAfterId?: string | null;
  retry(): void;
}
