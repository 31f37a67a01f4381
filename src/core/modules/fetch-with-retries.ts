import { CodeUnavailableError } from '../failures/code-unavailable-error.ts';
import { delay } from '../foundation/delay.ts';
import { waitUntilOnline } from '../native/wait-until-online.ts';
import { isOutdated } from './client-release.ts';

/** Delays before code is requested again after an error, in ms. */
const RETRY_DELAYS_MS = [500, 2000, 5000];

/**
 * Loads code and tries again if that fails, so that a short interruption doesn't disable a feature until the next
 * reload. Waits for a connection first, because some browsers never request a file again after a failure. Gives up at
 * once if a newer version of the client has replaced the file.
 */
export async function fetchWithRetries<TCode>(fetchCode: () => Promise<TCode>): Promise<TCode> {
  for (const wait of RETRY_DELAYS_MS) {
    await waitUntilOnline('/');
    try {
      return await fetchCode();
    } catch (error) {
      if (await isOutdated()) throw new CodeUnavailableError(error);
      await delay(wait);
    }
  }
  await waitUntilOnline('/');
  return fetchCode().catch(error => {
    throw new CodeUnavailableError(error);
  });
}
