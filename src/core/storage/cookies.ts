import { handOverCookieDomain } from '#shared/deployment.ts';
import { decodeUriText } from '../foundation/decode-uri-text.ts';

export function readCookie(name: string): string | undefined {
  const start = `${encodeURIComponent(name)}=`;
  const found = document.cookie.split('; ').find(cookie => cookie.startsWith(start));
  return found === undefined ? undefined : decodeUriText(found.slice(start.length));
}

/** Writes a cookie. Without `days`, it is deleted when the browser is closed. */
export function writeCookie(name: string, value: string, domain?: string, days?: number): void {
  const attributes = ['path=/'];
  if (domain) attributes.push(`domain=${domain}`);
  if (days !== undefined) attributes.push(`max-age=${days * 24 * 60 * 60}`);
  // biome-ignore lint/suspicious/noDocumentCookie: the newer cookie API is asynchronous
  document.cookie = `${encodeURIComponent(name)}=${encodeURIComponent(value)}; ${attributes.join('; ')}`;
}

/**
 * Removes a cookie from all domains that may have set it. The landing pages store logins in cookies of the whole
 * domain, and a remaining one would log the member in again after a logout.
 */
export function removeCookie(name: string, domain?: string): void {
  if (readCookie(name) === undefined) return;
  for (const place of new Set([domain, undefined, handOverCookieDomain(location)])) writeCookie(name, '', place, 0);
}
