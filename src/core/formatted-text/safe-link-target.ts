const SAFE_SCHEMES = new Set(['http:', 'https:', 'mailto:', 'tel:', 'murvels:']);

/**
 * Checks a link in a text that any member may have written. Returns the target if it is a web address, an e-mail
 * address, a phone number or a path in the client. Returns undefined for everything else, because it might run code.
 */
export function safeLinkTarget(target: string): string | undefined {
  try {
    // Parsed with `URL` like in a browser, so that a scheme can't be hidden with spaces or line breaks. The base URL
    // stands for that of the page, whose scheme applies to targets without one.
    return SAFE_SCHEMES.has(new URL(target, 'https://page.invalid').protocol) ? target : undefined;
  } catch {
    return undefined;
  }
}
