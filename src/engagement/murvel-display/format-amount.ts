/*
 * Formats an amount in the member's number format, and on request shortens it to thousands or
 * millions with a sign behind it.
 */
import type { I18n } from '#core/i18n/i18n.ts';

/** "full" shortens amounts from 10,000 on. */
export type NumberFormat = 'none' | 'full';

interface Step {
  readonly from: number;
  readonly unit: number;
  readonly sign: string;
  readonly decimals: number;
}

/**
 * Must run from the largest step down, because the first match wins: 250,000 gives "250 k", and
 * 12,345 gives "12.3 k" in English.
 */
const steps: readonly Step[] = [
  { from: 1_000_000, unit: 1_000_000, sign: ' M', decimals: 1 },
  { from: 100_000, unit: 1000, sign: ' k', decimals: 0 },
  { from: 10_000, unit: 1000, sign: ' k', decimals: 1 },
];

export function formatAmount(amount: number, format: NumberFormat, i18n: I18n): string {
  const step = format === 'full' ? steps.find(({ from }) => amount >= from) : undefined;
  if (!step) return i18n.formatNumber(amount);
  const { unit, sign, decimals } = step;
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  return i18n.formatNumber(amount / unit, digits) + sign;
}
