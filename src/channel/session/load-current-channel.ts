import type { Mv3Client } from '#connection/client/mv3-client.ts';
import { getChannelForCurrentSession } from '#connection/operations/channel.ts';
import type { ActiveChannelFragment } from '#connection/operations/fragments/channels.generated.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

/**
 * Asks the service for the channel that the member is in. Resolves to null if they are in none, and to undefined if
 * there is no answer.
 */
export async function loadCurrentChannel(client: Mv3Client): Promise<ActiveChannelFragment | null | undefined> {
  const variables = { pixelDensity: getPixelDensity() };
  // The answer to an earlier request could lack what has been sent since.
  const context = { queryDeduplication: false };
  const result = await client.queryWithResultPromise(getChannelForCurrentSession, variables, 'network-only', context);
  return result.isOk() ? result.value : undefined;
}
