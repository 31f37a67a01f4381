/** Returns undefined for everything but web pages. Other addresses could run scripts inside the client itself. */
export function getPageOrigin(address: string | null): string | undefined {
  try {
    const { protocol, origin } = new URL(address ?? '');
    return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
  } catch {
    return undefined;
  }
}
