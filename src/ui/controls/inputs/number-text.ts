/** A separator as the browser's own locale writes it, never a digit in its place. */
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

/** Nothing for a text that is no number. */
export function parseNumberText(text: string, maximumFractionDigits: number): number | undefined {
  const digits = text.replaceAll(groupSeparator(), '').replace(decimalSeparator(), '.');
  const value = Number.parseFloat(digits);
  return Number.isNaN(value) ? undefined : Number(value.toFixed(maximumFractionDigits));
}

/** Enter submits the form around the field. */
const numberEditingKeys = new Set(['Enter', 'Tab', 'ArrowLeft', 'ArrowRight', 'Backspace', 'Delete', '-']);

/** Whether a key may do its work in a field that holds this text. */
export function isNumberKey(key: string, text: string, maximumFractionDigits: number): boolean {
  if (numberEditingKeys.has(key) || /\d/.test(key)) return true;
  return key === decimalSeparator() && maximumFractionDigits > 0 && !text.includes(key);
}

export function clampNumber(value: number, min = Number.MIN_SAFE_INTEGER, max = Number.MAX_SAFE_INTEGER): number {
  return Math.min(Math.max(value, min), max);
}
