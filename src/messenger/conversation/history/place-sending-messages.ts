import type { Message } from '../../cache/records.ts';
import type { SendingMessage } from '../../state/sending-message.ts';

/**
 * Inserts the messages that are being sent. Their position doesn't depend on their time, because the device's clock may
 * be wrong. Pending messages are last; failed ones stay where they failed.
 */
export function placeSendingMessages(
  messages: readonly Message[],
  sending: readonly SendingMessage[],
): readonly (Message | SendingMessage)[] {
  if (sending.length === 0) return messages;
  const placed: (Message | SendingMessage)[] = [...messages];
  for (const entry of sending) {
    if (!entry.canRetry) continue;
    let place = placed.findLastIndex(({ id }) => id === entry.failedAfterId);
    // The message before it is no longer loaded, unless there was none.
    if (place < 0 && entry.failedAfterId !== null) place = placed.length - 1;
    while (placed[place + 1] && 'retry' in placed[place + 1]!) place += 1;
    placed.splice(place + 1, 0, entry);
  }
  return [...placed, ...sending.filter(({ canRetry }) => !canRetry)];
}
