const SAFE_SCHEMES = new Set(['http:', 'https:', 'mailto:', 'tel:', 'murvels:']);

/**
 * Link targets come from texts that anybody may write. Gives the target back when it leads to an address, a mail, a
 * number or a place in the client, and nothing when it could run code.
 */
export function safeLinkTarget(target: string): string | undefined {
  try {
    // Parsed as browsers do it, so that line breaks or blanks inside a scheme hide nothing. A target without a scheme
    // takes that of the page, for which the base stands.
    return SAFE_SCHEMES.has(new URL(target, 'https://page.invalid').protocol) ? target : undefined;
  } catch {
    return undefined;
  }
}
