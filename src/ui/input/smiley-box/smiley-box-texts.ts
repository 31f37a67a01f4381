import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const smileyBoxTexts = createFormatProvider({
  de: {
    'smileybox.section.recentlyUsed.header': 'ZULETZT BENUTZT',
    'smileybox.section.allUsable.header': 'ALLE',
    'smileybox.auction-button': 'Mehr Smileys entdecken',
  },
  en: {
    'smileybox.section.recentlyUsed.header': 'RECENTLY USED',
    'smileybox.section.allUsable.header': 'ALL',
    'smileybox.auction-button': 'Explore more smileys',
  },
});

export const recentlyUsedHeader = declareMessage({ id: 'smileybox.section.recentlyUsed.header' });
export const allUsableHeader = declareMessage({ id: 'smileybox.section.allUsable.header' });
export const exploreMoreSmileys = declareMessage({ id: 'smileybox.auction-button' });
