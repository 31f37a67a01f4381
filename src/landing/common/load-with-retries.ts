/** Delays before a file is requested again after an error, in ms. */
const RETRY_DELAYS_MS = [500, 2000, 5000];

/** Loads a file and tries again if that fails. For files without which a newcomer can't register. */
export async function loadWithRetries<Content>(load: () => Promise<Content>): Promise<Content> {
  for (const delay of RETRY_DELAYS_MS) {
    try {
      return await load();
    } catch (failure) {
      console.warn(failure);
      await new Promise(resolve => setTimeout(resolve, delay));
    }
  }
  return load();
}
