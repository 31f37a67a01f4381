interface Recaptcha {
  ready(callback: () => void): void;
  execute(siteKey: string, options: { action: string }): Promise<string>;
}

declare global {
  var grecaptcha: Recaptcha | undefined;
}

const scriptAddress: string = import.meta.env.VITE_RECAPTCHA_SCRIPT ?? 'https://www.google.com/recaptcha/api.js';

let heldSiteKey = '';

/** Loads the bot protection, once for the page. Without a site key there is none, and no token. */
export function loadRecaptcha(siteKey: string) {
  if (!siteKey || heldSiteKey) return;
  heldSiteKey = siteKey;
  const script = document.createElement('script');
  script.src = `${scriptAddress}?render=${encodeURIComponent(siteKey)}`;
  script.async = true;
  script.defer = true;
  document.body.append(script);
}

/** A fresh token for the next request; rejects while the script isn't there. */
export async function executeRecaptcha(): Promise<string | undefined> {
  if (!heldSiteKey) return undefined;
  const recaptcha = globalThis.grecaptcha;
  if (!recaptcha) throw new Error('The bot protection is not loaded');
  await new Promise<void>(resolve => recaptcha.ready(resolve));
  return recaptcha.execute(heldSiteKey, { action: 'submit' });
}
