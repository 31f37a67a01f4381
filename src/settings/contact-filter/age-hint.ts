import type { CommunityStatus } from '#connection/schema.generated.ts';

/** Identifies the text that explains how to get a wider age range. */
export type AgeHint = 'block' | 'stammi' | 'family';

interface Chooser {
  readonly age?: number | null;
  readonly status?: CommunityStatus | null;
}

export function findAgeHint(isRangeBlocked: boolean, { age, status }: Chooser): AgeHint | undefined {
  if (isRangeBlocked) return 'block';
  const isNormal = !status || status === 'NORMAL';
  if ((age ?? 18) < 18 && (isNormal || status === 'FAMILY')) return 'stammi';
  return isNormal ? 'family' : undefined;
}
