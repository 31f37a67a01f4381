interface Recaptcha {
  ready(callback: () => void): void;
  execute(siteKey: string, options: { action: string }): Promise<string>;
}

declare global {
  var grecaptcha: Recaptcha | undefined;
}

const scriptAddress: string = import.meta.env.VITE_RECAPTCHA_SCRIPT ?? 'https://www.google.com/recaptcha/api.js';

let heldSiteKey = '';

/** Loads the bot protection once per page. Does nothing without a site key. */
export function loadRecaptcha(siteKey: string) {
  if (!siteKey || heldSiteKey) return;
  heldSiteKey = siteKey;
  const script = document.createElement('script');
  script.src = `${scriptAddress}?render=${encodeURIComponent(siteKey)}`;
  script.async = true;
  script.defer = true;
  document.body.append(script);
}

/** Returns a new token for the next request, or undefined without a site key. Rejects if the script isn't loaded. */
export async function executeRecaptcha(): Promise<string | undefined> {
  if (!heldSiteKey) return undefined;
  const recaptcha = globalThis.grecaptcha;
  if (!recaptcha) throw new Error('The bot protection is not loaded');
  await new Promise<void>(resolve => recaptcha.ready(resolve));
  return recaptcha.execute(heldSiteKey, { action: 'submit' });
}
