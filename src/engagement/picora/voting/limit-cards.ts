/*
 * Turns the reason why voting is unavailable into a ready-made card of texts, picture and optional
 * button. The cards are module constants that hold message descriptors instead of strings, so the
 * caller has to format them. A button names only its target, 'shop' or 'upload', and the caller
 * supplies the matching action.
 */
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import limitPicture from '#ui/pictures/limit.svg';
import paparazziPicture from '../pictures/paparazzi.svg';
import photoSetPicture from '../pictures/photo-set.svg';
import type { VotingLoopService } from '../voting-loop-service.ts';
import { limitTexts } from './voting-texts.ts';

interface LimitCard {
  readonly title: MessageDescriptor;
  readonly description: MessageDescriptor;
  /**
   * Without a button the card only informs, as for premium members at their limit, who have to
   * wait.
   */
  readonly button?: { readonly text: MessageDescriptor; readonly leadsTo: 'shop' | 'upload' };
  readonly image: string;
  readonly backgroundImage?: string;
  readonly imageWidth: number;
  readonly imageHeight: number;
}

/**
 * Spread into the three cards that share the small picture. The card for a missing profile picture
 * sets its own, larger one and a background.
 */
const limit = { image: limitPicture, imageWidth: 84, imageHeight: 38 };

const limitReached: LimitCard = {
  ...limit,
  title: limitTexts.limitTitle,
  description: limitTexts.limitDescription,
  button: { text: limitTexts.limitButton, leadsTo: 'shop' },
};
const premiumLimitReached: LimitCard = {
  ...limit,
  title: limitTexts.premiumLimitTitle,
  description: limitTexts.premiumLimitDescription,
};
const noMatches: LimitCard = {
  ...limit,
  title: limitTexts.noMatchesTitle,
  description: limitTexts.noMatchesDescription,
};
const pictureRequired: LimitCard = {
  title: limitTexts.pictureTitle,
  description: limitTexts.pictureDescription,
  button: { text: limitTexts.pictureButton, leadsTo: 'upload' },
  image: paparazziPicture,
  backgroundImage: photoSetPicture,
  imageWidth: 160,
  imageHeight: 80,
};

/** Returns the card that replaces the candidates while the member can't vote. Undefined if voting is possible. */
export function findLimitCard({
  voteUnavailableReason,
  isPremium,
}: Pick<VotingLoopService, 'voteUnavailableReason' | 'isPremium'>): LimitCard | undefined {
  // Premium makes a difference only for a reached limit. A new reason needs a case here:
  // VotingView shows the limit card for any reason that is set, and that card renders nothing when
  // the result is undefined.
  switch (voteUnavailableReason) {
    case 'LIMIT_REACHED':
      return isPremium ? premiumLimitReached : limitReached;
    case 'NO_MATCHES':
      return noMatches;
    case 'NO_PHOTO':
      return pictureRequired;
    default:
      return undefined;
  }
}
