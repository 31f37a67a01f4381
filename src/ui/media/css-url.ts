/** A picture's address as a CSS value. Addresses come from the service: whatever stands in one must not end the value. */
export const cssUrl = (address: string): string => `url(${JSON.stringify(address)})`;
