import type { Gender } from '#connection/schema.generated.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { votingTexts } from './voting-texts.ts';

/** From here on it only says that there are more. */
const MOST_COUNTED = 25;

/** How many like the member. Nothing for nobody, and for members who keep their gender to themselves. */
export function formatVotingSubtitle(likeCount: number, ownGender: Gender | null | undefined, i18n: I18n): string {
  if (likeCount === 0 || !ownGender || ownGender === 'UNKNOWN') return '';
  const isMan = ownGender === 'MALE' || ownGender === 'NONBINARY_HE';
  return i18n.format(isMan ? votingTexts.subtitleForMen : votingTexts.subtitleForWomen, {
    potentialMatchCount: Math.min(likeCount, MOST_COUNTED),
    capped: likeCount >= MOST_COUNTED,
  });
}
