import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import allFeatures from '#ui/pictures/download/benefit-all-features.svg';
import exchangeSmileys from '#ui/pictures/download/benefit-exchange-smileys.svg';
import favoriteSmileys from '#ui/pictures/download/benefit-favorite-smileys.svg';
import multitasking from '#ui/pictures/download/benefit-multitasking.svg';
import notifications from '#ui/pictures/download/benefit-notifications.svg';
import oneClick from '#ui/pictures/download/benefit-one-click.svg';
import { downloadTexts } from './download-texts.ts';

interface Offer {
  readonly headline: MessageDescriptor;
  readonly benefits: readonly { readonly picture: string; readonly text: MessageDescriptor }[];
}

const benefit = (picture: string, name: keyof typeof downloadTexts) => ({ picture, text: downloadTexts[name] });

/** The advantages of the app for phones. */
export const mobileOffer: Offer = {
  headline: downloadTexts.mobileHeadline,
  benefits: [benefit(notifications, 'notifications'), benefit(oneClick, 'oneClick')],
};

/** The advantages of the app for computers. */
export const desktopOffer: Offer = {
  headline: downloadTexts.desktopHeadline,
  benefits: [
    benefit(multitasking, 'multitasking'),
    benefit(allFeatures, 'allFeatures'),
    benefit(favoriteSmileys, 'favoriteSmileys'),
    benefit(exchangeSmileys, 'exchangeSmileys'),
  ],
};
