import { CodeUnavailableError } from '../failures/code-unavailable-error.ts';
import { delay } from '../foundation/delay.ts';
import { waitUntilOnline } from '../native/wait-until-online.ts';

/** How long to wait before code that could not be fetched is asked for again. */
const RETRY_DELAYS_MS = [500, 2000, 5000];

/**
 * A tunnel at the wrong moment must not cost the member a feature until the next reload. Some browsers never fetch code
 * again that they once couldn't get: without a line they aren't asked.
 */
export async function fetchPatiently<TCode>(fetchCode: () => Promise<TCode>): Promise<TCode> {
  for (const wait of RETRY_DELAYS_MS) {
    await waitUntilOnline('/');
    try {
      return await fetchCode();
    } catch {
      await delay(wait);
    }
  }
  await waitUntilOnline('/');
  return fetchCode().catch(error => {
    throw new CodeUnavailableError(error);
  });
}
