/** How long the line is left to the client after the page has loaded, in ms. */
const CLIENT_FIRST_MS = 5000;

/** Fetches late code while nothing else is to do: once the next release is out, its file is gone from the server. */
export function loadWhenIdle(load: () => Promise<unknown>): void {
  const fetch = () => load().catch(console.warn);
  const wait = () =>
    setTimeout(() => ('requestIdleCallback' in window ? requestIdleCallback(fetch) : fetch()), CLIENT_FIRST_MS);
  if (document.readyState === 'complete') wait();
  else addEventListener('load', wait, { once: true });
}
