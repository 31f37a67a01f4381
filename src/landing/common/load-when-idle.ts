/** Delay after the page has loaded, in ms. It leaves the connection to the client. */
const CLIENT_FIRST_MS = 5000;

/**
 * Fetches code that may be needed later while the browser is idle. After the next release, its file no longer exists on
 * the server.
 */
export function loadWhenIdle(load: () => Promise<unknown>): void {
  const fetch = () => load().catch(console.warn);
  const wait = () =>
    setTimeout(() => ('requestIdleCallback' in window ? requestIdleCallback(fetch) : fetch()), CLIENT_FIRST_MS);
  if (document.readyState === 'complete') wait();
  else addEventListener('load', wait, { once: true });
}
