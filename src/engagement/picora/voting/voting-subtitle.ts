import type { Gender } from '#connection/schema.generated.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { votingTexts } from './voting-texts.ts';

/** Counts from this number on are shown as "25+". */
const MAX_COUNTED = 25;

/** Returns how many members like the member. Empty if there are none, or if the member's own gender is unknown. */
export function formatVotingSubtitle(likeCount: number, ownGender: Gender | null | undefined, i18n: I18n): string {
  if (likeCount === 0 || !ownGender || ownGender === 'UNKNOWN') return '';
  const isMan = ownGender === 'MALE' || ownGender === 'NONBINARY_HE';
  return i18n.format(isMan ? votingTexts.subtitleForMen : votingTexts.subtitleForWomen, {
    potentialMatchCount: Math.min(likeCount, MAX_COUNTED),
    capped: likeCount >= MAX_COUNTED,
  });
}
