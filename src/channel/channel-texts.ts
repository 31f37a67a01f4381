/*
 * Supplies the German and English texts that greet a member before the channel opens. Both
 * languages share the same ids.
 */
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

/**
 * The caller has to pass nick when formatting the title, as both languages insert it.
 */
export const channelTexts = createFormatProvider({
  de: {
    'channel.opens-soon.title': 'Schön, dass du da bist, {nick}!',
    'channel.opens-soon.description':
      'Hier triffst du bald alle anderen, zum Plaudern, Spielen und Flirten. Mach es dir schon mal gemütlich!',
    'channel.opens-soon.choose-color': 'Lieblingsfarbe aussuchen',
  },
  en: {
    'channel.opens-soon.title': 'Good to see you, {nick}!',
    'channel.opens-soon.description':
      'Soon you will meet everybody here, to chat, play and flirt. Make yourself at home in the meantime!',
    'channel.opens-soon.choose-color': 'Choose your favorite color',
  },
});
