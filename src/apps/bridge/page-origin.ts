/** Only pages of the web are shown in frames. Any other address could run as a part of the client itself. */
export function getPageOrigin(address: string | null): string | undefined {
  try {
    const { protocol, origin } = new URL(address ?? '');
    return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
  } catch {
    return undefined;
  }
}
