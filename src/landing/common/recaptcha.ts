import { loadWithRetries } from './load-with-retries.ts';

interface Recaptcha {
  ready(callback: () => void): void;
  execute(siteKey: string, options: { action: string }): Promise<string>;
}

declare global {
  var grecaptcha: Recaptcha | undefined;
}

const scriptAddress: string = import.meta.env.VITE_RECAPTCHA_SCRIPT ?? 'https://www.google.com/recaptcha/api.js';

/** Limits how long a newcomer waits before another try is offered. */
const TIME_LIMIT_MS = 15_000;

let heldSiteKey = '';
let loading: Promise<void> | undefined;

/** Loads the bot protection once per page. Does nothing without a site key. */
export function loadRecaptcha(siteKey: string) {
  if (!siteKey || heldSiteKey) return;
  heldSiteKey = siteKey;
  loadWithRetries(loadScript).catch(console.warn); // repeated when a token is needed
}

/** Requests the script once, and again if that has failed. */
function loadScript(): Promise<void> {
  loading ??= new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = `${scriptAddress}?render=${encodeURIComponent(heldSiteKey)}`;
    script.async = true;
    script.defer = true;
    script.onload = () => resolve();
    script.onerror = () => {
      loading = undefined;
      reject(new Error('The bot protection could not be loaded'));
    };
    document.body.append(script);
  });
  return loading;
}

/** Returns a new token for the next request, or undefined without a site key. Rejects if there is none within 15 s. */
export async function executeRecaptcha(): Promise<string | undefined> {
  if (!heldSiteKey) return undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error('The bot protection does not answer')), TIME_LIMIT_MS);
  });
  try {
    return await Promise.race([requestToken(), timeout]);
  } catch (failure) {
    loading = undefined;
    throw failure;
  }
}

async function requestToken(): Promise<string> {
  await loadWithRetries(loadScript);
  const recaptcha = globalThis.grecaptcha!;
  await new Promise<void>(resolve => recaptcha.ready(resolve));
  return recaptcha.execute(heldSiteKey, { action: 'submit' });
}
