import { WebSocket } from 'ws';

/** The number of resources that a client has opened on the page and not closed. */
interface OpenResources {
  readonly timers: number;
  readonly requests: number;
  readonly sockets: number;
  readonly listeners: number;
}

/**
 * Provides the browser globals that a session needs, for tests without a browser, and counts the open resources. Call
 * it before importing the client, which reads the page's origin during the import.
 */
export function installFakePage(origin: string): { readonly open: OpenResources } {
  const timers = new Set<unknown>();
  const listeners = new Set<string>();
  const sockets = new Set<WebSocket>();
  let requests = 0;

  const { setTimeout, setInterval, clearTimeout, fetch } = globalThis;
  const keyOf = new WeakMap<object, number>();
  const nameOf = (type: string, listener: object) => {
    if (!keyOf.has(listener)) keyOf.set(listener, Math.random());
    return type + keyOf.get(listener);
  };
  const count = (timer: NodeJS.Timeout) => {
    // Ignores the timers of Node's own fetch, which monitors idle connections.
    if (!new Error().stack?.includes('undici')) timers.add(timer);
    return timer;
  };
  const page = new EventTarget();
  const storage = new Map<string, string>();

  const globals = {
    window: globalThis,
    document: Object.assign(new EventTarget(), { cookie: '', hidden: false }),
    location: new URL(origin),
    navigator: { onLine: true, language: 'de' },
    localStorage: {
      getItem: (id: string) => storage.get(id) ?? null,
      setItem: (id: string, text: string) => storage.set(id, text),
      removeItem: (id: string) => storage.delete(id),
    },
    addEventListener(type: string, listener: EventListener) {
      listeners.add(nameOf(type, listener));
      page.addEventListener(type, listener);
    },
    removeEventListener(type: string, listener: EventListener) {
      listeners.delete(nameOf(type, listener));
      page.removeEventListener(type, listener);
    },
    setTimeout(run: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) {
      const timer = setTimeout(() => {
        timers.delete(timer);
        run(...args);
      }, ms);
      return count(timer);
    },
    setInterval: (run: () => void, ms?: number) => count(setInterval(run, ms)),
    clearTimeout: (timer: NodeJS.Timeout | undefined) => {
      timers.delete(timer);
      clearTimeout(timer);
    },
    async fetch(...request: Parameters<typeof fetch>) {
      requests++;
      return fetch(...request).finally(() => requests--);
    },
    WebSocket: class extends WebSocket {
      constructor(address: string, protocols: string) {
        super(address, protocols);
        sockets.add(this);
        this.on('close', () => sockets.delete(this));
        // A browser only logs such errors. Here, an error event without a listener would end the test.
        this.on('error', () => {});
      }
    },
  };
  const all = { ...globals, clearInterval: globals.clearTimeout };
  for (const [name, value] of Object.entries(all)) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
  return {
    get open() {
      return { timers: timers.size, requests, sockets: sockets.size, listeners: listeners.size };
    },
  };
}
