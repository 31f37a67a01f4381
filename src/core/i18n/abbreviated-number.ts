/*
 * Shortens large numbers to thousands or millions with a sign, in the number format of the current
 * locale. The mode selects a list of steps, the first step that the value reaches sets divisor and
 * decimals, and a value below all of them is written in full.
 */
import { useCallback } from 'react';
import { useService } from '../container/container-context.ts';
import { failUnexpectedCase } from '../foundation/assertion-error.ts';
import { $I18n } from '../service-ids.ts';
import type { I18n } from './i18n.ts';

/** "full" abbreviates numbers from 10,000, "millionOnly" from a million. */
export type AbbreviationMode = 'none' | 'millionOnly' | 'full';

interface Step {
  readonly from: number;
  readonly unit: number;
  readonly sign: string;
  readonly decimals: number;
}

const millions: Step = { from: 1_000_000, unit: 1_000_000, sign: ' M', decimals: 1 };

/**
 * Largest step first, because the search takes the first match: with `full`, an English format
 * turns 12,345 into 12.3 k, 123,456 into 123 k and 2,340,000 into 2.3 M.
 */
const stepsByMode: Readonly<Record<AbbreviationMode, readonly Step[]>> = {
  none: [],
  millionOnly: [millions],
  full: [
    millions,
    { from: 100_000, unit: 1000, sign: ' k', decimals: 0 },
    { from: 10_000, unit: 1000, sign: ' k', decimals: 1 },
  ],
};

export function formatAbbreviatedNumber(value: number, mode: AbbreviationMode, i18n: I18n): string {
  const steps = stepsByMode[mode] ?? failUnexpectedCase(mode as never);
  const step = steps.find(({ from }) => value >= from);
  if (!step) return i18n.formatNumber(value);
  const { unit, sign, decimals } = step;
  // Equal limits keep the decimals fixed, so 10,000 becomes 10.0 k and not 10 k.
  const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
  return i18n.formatNumber(value / unit, digits) + sign;
}

export function useAbbreviatedNumberFormatter(mode: AbbreviationMode): (value: number) => string {
  const i18n = useService($I18n);
  return useCallback(value => formatAbbreviatedNumber(value, mode, i18n), [mode, i18n]);
}
