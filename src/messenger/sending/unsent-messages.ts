import type { Mv3Client } from '#connection/client/mv3-client.ts';
import type { ResultPromise } from '#core/foundation/result.ts';
import type { SendFailure } from './send-failures.ts';
import type { SendingContent } from './sending-message-factory.ts';

export interface UnsentMessage {
  /** The id of the author. */
  readonly userId: string | undefined;
  readonly conversationId: string;
  readonly content: SendingContent;
  readonly messageCorrelationId: string;
  /** Called if the service refuses the message for good. */
  readonly onRefused?: () => void;
  /** The latest message when this one failed or the session ended. This one is shown below it. */
  failedAfterId?: string | null;
  readonly send: (client: Mv3Client, messageCorrelationId: string) => ResultPromise<unknown, SendFailure>;
}

/**
 * Messages that the service hasn't accepted yet. They remain if the session ends unexpectedly, and can be sent after
 * the next login. A logout by the member deletes them.
 */
export const unsentMessages = new Set<UnsentMessage>();
