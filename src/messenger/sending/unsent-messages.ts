import type { Mv3Client } from '#connection/client/mv3-client.ts';
import type { ResultPromise } from '#core/foundation/result.ts';
import type { SendFailure } from './send-failures.ts';
import type { SendingContent } from './sending-message-factory.ts';

export interface UnsentMessage {
  /** Who has written it. */
  readonly userId: string | undefined;
  readonly conversationId: string;
  readonly content: SendingContent;
  readonly messageCorrelationId: string;
  /** The service won't take it: whoever has written it gets it back. */
  readonly onRefused?: () => void;
  readonly send: (client: Mv3Client, messageCorrelationId: string) => ResultPromise<unknown, SendFailure>;
}

/**
 * What members have written and the service hasn't taken yet. Whoever is thrown out finds it again after the next login;
 * only who logs out leaves nothing behind.
 */
export const unsentMessages = new Set<UnsentMessage>();
