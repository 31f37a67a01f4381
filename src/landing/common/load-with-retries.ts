/** Delays before a part of the page is requested again after an error, in ms. */
const RETRY_DELAYS_MS = [500, 2000, 5000];

/** Loads a part of the page, and tries again if that fails. For parts without which a visitor would have to start over. */
export async function loadWithRetries<Part>(load: () => Promise<Part>): Promise<Part> {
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
