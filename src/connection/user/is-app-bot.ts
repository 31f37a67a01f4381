import type { Mv3Client } from '../client/mv3-client.ts';
import { getUserIsAppBot } from '../operations/channel.ts';

/** Whether an app of the service speaks through this member. Who can't be looked up counts as a person. */
export async function isAppBot(userId: string, client: Mv3Client): Promise<boolean> {
  const result = await client.queryWithResultPromise(getUserIsAppBot, { userId }, 'cache-first');
  return result.isOk() && result.value?.isAppBot === true;
}
