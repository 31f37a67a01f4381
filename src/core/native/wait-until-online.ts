const CHECK_INTERVAL_MS = 5000;

/**
 * Waits until the server at the address is in reach. Browsers also call themselves offline where it is all the same: on
 * the computer that runs it, or in an app that brings its files along. So it is asked before the network is waited for.
 */
export async function waitUntilOnline(address: string): Promise<void> {
  while (globalThis.navigator?.onLine === false && !(await isInReach(address))) await nextChance();
}

/** Whatever it answers. */
const isInReach = (address: string) =>
  fetch(address, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

function nextChance(): Promise<void> {
  return new Promise(resolve => {
    const end = () => {
      clearTimeout(timer);
      window.removeEventListener('online', end);
      resolve();
    };
    const timer = setTimeout(end, CHECK_INTERVAL_MS);
    window.addEventListener('online', end);
  });
}
