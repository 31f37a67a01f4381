import { AssertionError } from '../foundation/assertion-error.ts';

const UNIT_MS: Partial<Record<Intl.RelativeTimeFormatUnit, number>> = {
  second: 1000,
  minute: 60 * 1000,
  hour: 60 * 60 * 1000,
  day: 24 * 60 * 60 * 1000,
};

interface RelativeAmount {
  readonly amount: number;
  readonly unit: Intl.RelativeTimeFormatUnit;
}

/** Returns the distance between a time and now. Negative for the past. Days are counted from midnight to midnight. */
export function relativeAmount(
  date: Date | number,
  unit: Intl.RelativeTimeFormatUnit,
  now = Date.now(),
): RelativeAmount {
  const length = UNIT_MS[unit];
  if (length === undefined) throw new AssertionError('Not implemented yet.');

  // Rounded, because days with a clock change have 23 or 25 hours.
  if (unit === 'day') return { amount: Math.round((midnightOf(date) - midnightOf(now)) / length), unit };

  const amount = Math.ceil((Number(date) - now) / length);
  return { amount, unit: amount === 0 && unit === 'minute' ? 'second' : unit };
}

const midnightOf = (date: Date | number) => new Date(date).setHours(0, 0, 0, 0);
