import { createHash } from 'node:crypto';
import { userAppRights } from '../../src/apps/frame/user-app-sandbox.ts';

const defaultProofScript = 'https://www.google.com/recaptcha/api.js';

/** Whether the file's content determines which scripts the site may load. */
export const namesScripts = (file: string) => /\.html$|sw\.js$/.test(file);

/**
 * The headers for pages made by members, if they are on the same host as the client. Whoever opens such a page, it gets
 * an origin of its own. With the client's origin, it could read the stored login. Pages on other hosts must not have
 * this header, because the client only accepts messages from the origin of the app's address.
 */
export const userPageHeaders = { 'content-security-policy': `sandbox ${userAppRights}` };

interface SiteOptions {
  readonly proofScript?: string;
  /**
   * True for the client's page. No page may show it in a frame, or open it in a window that stays connected to the page:
   * that client would take the channel from the member's own one, and the page could lead its window to a false login.
   */
  readonly isClient?: boolean;
}

/**
 * Returns the headers that a host should send with the built site. Apps, pictures and the community's servers may be on
 * any host, but scripts are restricted to the site's own files, the inline scripts of its pages, those that its service
 * workers import, and the captcha.
 */
export function siteHeaders(
  pagesAndWorkers: readonly string[],
  { proofScript = defaultProofScript, isClient = false }: SiteOptions = {},
) {
  const scripts = pagesAndWorkers.flatMap(text => [...inlineScripts(text), ...importedScripts(text)]);
  const proof = [new URL('.', proofScript), 'https://www.gstatic.com/recaptcha/'];
  const policy = {
    'default-src': `'self'`,
    'script-src': [`'self'`, ...new Set(scripts), ...proof].join(' '),
    'style-src': `'self' 'unsafe-inline'`,
    'img-src': `'self' https: data: blob:`,
    'media-src': `'self' https: blob:`,
    'connect-src': `'self' https: wss:`,
    'frame-src': `'self' https:`,
    'object-src': `'none'`,
    'base-uri': `'self'`,
    'form-action': `'self' https:`,
    'frame-ancestors': isClient ? `'none'` : `'self'`,
  };
  return {
    'content-security-policy': Object.entries(policy)
      .map(([kind, sources]) => `${kind} ${sources}`)
      .join('; '),
    'x-content-type-options': 'nosniff',
    // Not "same-origin", because the service's own apps need access to the windows that they open, such as for payments.
    ...(isClient && { 'cross-origin-opener-policy': 'same-origin-allow-popups' }),
  };
}

function inlineScripts(page: string): string[] {
  const scripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code]) => code!);
  return scripts.map(code => `'sha256-${createHash('sha256').update(code).digest('base64')}'`);
}

/**
 * Returns the scripts that a service worker imports. The one for push messages loads the library of the push service.
 */
function importedScripts(worker: string): string[] {
  return [...worker.matchAll(/importScripts\("(https?:[^"]+)"\)/g)].map(([, address]) => address!);
}
