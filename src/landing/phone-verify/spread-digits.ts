/**
 * Fills the digits of a text into the fields from a position on. Returns undefined if there are none, or too many for a
 * PIN.
 */
export function spreadDigits(places: readonly string[], text: string, from: number) {
  const digits = text.match(/\d/g) ?? [];
  if (digits.length === 0 || digits.length > places.length) return undefined;
  const end = from + digits.length;
  return { digits: places.map((digit, place) => (place < end && digits[place - from]) || digit), end };
}
