/** Returns the prefix, followed by an underscore and four random hexadecimal digits. */
export function makeRandomId(prefix: string): string {
  const digits = Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0');
  return `${prefix}_${digits}`;
}
