const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export type PlusBonusRemaining =
  { readonly format: 'none' } | { readonly format: 'hours' | 'days'; readonly amount: number };

interface BonusHolder {
  readonly murvelsPlusBonusDaysActiveUntil?: string | number | null;
}

/** Returns the time left of a free membership: in started hours on the last day, in whole days before. */
export function getPlusBonusRemaining({ murvelsPlusBonusDaysActiveUntil: end }: BonusHolder): PlusBonusRemaining {
  const rest = Number(end ?? 0) - Date.now();
  if (!(rest > 0)) return { format: 'none' };
  return rest < DAY
    ? { format: 'hours', amount: Math.ceil(rest / HOUR) }
    : { format: 'days', amount: Math.floor(rest / DAY) };
}
