import type { InfoItem } from './info-item.ts';
import { onboardingTexts } from './onboarding-texts.ts';
import condensedPicture from './pictures/condensed.svg';
import condensedBackground from './pictures/condensed-background.svg';

/** The pages about this release, for members who have used an earlier one. */
export const releasePages: readonly InfoItem[] = [
  {
    image: { source: condensedPicture, width: 345, height: 279 },
    bgImage: { source: condensedBackground, width: '100%', height: '85%' },
    highlightText: onboardingTexts.condensedHighlight,
    headlineText: onboardingTexts.condensedHeadline,
    descriptionText: onboardingTexts.condensedDescription,
  },
];
