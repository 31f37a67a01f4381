/** Masks a phone number against onlookers. The last three digits of each group stay readable. */
export function maskPhoneNumber(value: string, mask = '*'): string {
  return value.length <= 3 ? value : value.replace(/\d(?=\d{3})/g, mask);
}
