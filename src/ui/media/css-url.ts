/** Returns a CSS `url()` for an address from the service. Escapes it, so that no character can end the CSS value. */
export const cssUrl = (address: string): string => `url(${JSON.stringify(address)})`;
