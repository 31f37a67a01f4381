import type { Gender } from '#connection/schema.generated.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';

const texts = defineTexts({
  male: { id: 'profileVisitors.blurredNick.male', de: 'Er', en: 'He' },
  female: { id: 'profileVisitors.blurredNick.female', de: 'Sie', en: 'She' },
});

/** Returns the text that members without premium see instead of a visitor's nick. */
export function blurredVisitorNick(gender: Gender | null, i18n: I18n): string {
  switch (gender) {
    case 'MALE':
    case 'NONBINARY_HE':
      return i18n.format(texts.male);
    case 'FEMALE':
    case 'NONBINARY_SHE':
      return i18n.format(texts.female);
    default:
      return ' ';
  }
}
