import type { Mv3Client } from '../client/mv3-client.ts';
import { getUserIsAppBot } from '../operations/channel.ts';

/** Whether the member is the bot of an app. False if the member can't be loaded. */
export async function isAppBot(userId: string, client: Mv3Client): Promise<boolean> {
  const result = await client.queryWithResultPromise(getUserIsAppBot, { userId }, 'cache-first');
  return result.isOk() && result.value?.isAppBot === true;
}
