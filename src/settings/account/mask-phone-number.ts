/** Leaves the last three digits of each group readable, for whoever looks over the member's shoulder. */
export function maskPhoneNumber(value: string, mask = '*'): string {
  return value.length <= 3 ? value : value.replace(/\d(?=\d{3})/g, mask);
}
