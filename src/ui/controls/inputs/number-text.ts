/** Returns a separator of the browser's locale, or an empty string if the locale has none. */
function findSeparator(type: 'decimal' | 'group'): string {
  const parts = new Intl.NumberFormat(undefined, { useGrouping: 'always' }).formatToParts(1_000_000.5);
  return parts.find(part => part.type === type)?.value ?? '';
}

const decimalSeparator = () => findSeparator('decimal');
const groupSeparator = () => findSeparator('group');

export function formatNumberText(
  value: number | undefined,
  maximumFractionDigits: number,
  useGrouping: boolean,
): string {
  return value === undefined
    ? ''
    : new Intl.NumberFormat(undefined, { maximumFractionDigits, useGrouping }).format(value);
}

/** Returns undefined if the text isn't a number. */
export function parseNumberText(text: string, maximumFractionDigits: number): number | undefined {
  const digits = text.replaceAll(groupSeparator(), '').replace(decimalSeparator(), '.');
  const value = Number.parseFloat(digits);
  return Number.isNaN(value) ? undefined : Number(value.toFixed(maximumFractionDigits));
}

/** Keys that are always allowed in a number field. Enter submits the form around it. */
const numberEditingKeys = new Set(['Enter', 'Tab', 'ArrowLeft', 'ArrowRight', 'Backspace', 'Delete', '-']);

/** Whether a key press is allowed in a number field with this text. */
export function isNumberKey(key: string, text: string, maximumFractionDigits: number): boolean {
  if (numberEditingKeys.has(key) || /\d/.test(key)) return true;
  return key === decimalSeparator() && maximumFractionDigits > 0 && !text.includes(key);
}

export function clampNumber(value: number, min = Number.MIN_SAFE_INTEGER, max = Number.MAX_SAFE_INTEGER): number {
  return Math.min(Math.max(value, min), max);
}
