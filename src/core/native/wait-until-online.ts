const CHECK_INTERVAL_MS = 5000;

/**
 * Waits until the server at the address is in reach. A browser may call itself offline and reach the server all the same,
 * for example on the computer that runs it. So the server is asked before the network is waited for.
 */
export async function waitUntilOnline(address: string): Promise<void> {
  while (globalThis.navigator?.onLine === false && !(await isInReach(address))) await nextChance();
}

/** Any answer counts, errors included. */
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
