const CHECK_INTERVAL_MS = 5000;

/**
 * Waits until the server can be reached. Browsers may report that they are offline although a local server is
 * available, so the server is tried before waiting for the network.
 */
export async function waitUntilOnline(address: string): Promise<void> {
  while (globalThis.navigator?.onLine === false && !(await isReachable(address))) await waitForNextAttempt();
}

/** Any answer counts, even an error. */
const isReachable = (address: string) =>
  fetch(address, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

function waitForNextAttempt(): Promise<void> {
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
