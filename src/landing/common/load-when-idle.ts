/** Fetches late code while nothing else is to do: once the next release is out, its file is gone from the server. */
export function loadWhenIdle(load: () => Promise<unknown>): void {
  const fetch = () => load().catch(console.warn);
  if ('requestIdleCallback' in window) requestIdleCallback(fetch);
  else setTimeout(fetch, 2000);
}
