import { handOverCookieDomain } from '#shared/deployment.ts';
import { selectServerSet } from '../common/server-sets.ts';

const dayInMs = 24 * 60 * 60 * 1000;

export function writeHandOverCookie(name: string, value: string) {
  write(name, value, 365);
}

export function removeHandOverCookie(name: string) {
  write(name, '', -1);
}

export function readHandOverCookie(name: string): string | undefined {
  const start = `${name}=`;
  const cookie = document.cookie.split('; ').find(entry => entry.startsWith(start));
  try {
    return cookie && decodeURIComponent(cookie.slice(start.length));
  } catch {
    // Other parts of the service write the same cookies, partly with a different encoding.
    return undefined;
  }
}

/** Returns the name for cookies that only the landing site reads. It contains the server set. */
export function prefixedCookieName(name: string) {
  return `${selectServerSet().id}__${name}`;
}

function write(name: string, value: string, days: number) {
  const domain = handOverCookieDomain(location);
  const attributes = [
    `${name}=${encodeURIComponent(value)}`,
    'path=/',
    domain && `domain=${domain}`,
    `expires=${new Date(Date.now() + days * dayInMs).toUTCString()}`,
    // The token allows logging in without a password. It must not be sent with requests from other sites or over plain
    // http.
    'samesite=lax',
    location.protocol === 'https:' && 'secure',
  ];
  // biome-ignore lint/suspicious/noDocumentCookie: the cookie store is missing in some browsers, and always on plain http.
  document.cookie = attributes.filter(Boolean).join('; ');
}
