import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const channelListTexts = createFormatProvider({
  de: {
    HEADER_OVERVIEW: 'Channels',
    'channel-list.opens-soon.title': 'Hier ist bald was los',
    'channel-list.opens-soon.description':
      'Flirten, Musik, Spieleabend oder einfach quatschen: Bald suchst du dir hier deinen Channel aus.',
  },
  en: {
    HEADER_OVERVIEW: 'Channels',
    'channel-list.opens-soon.title': 'It gets lively here soon',
    'channel-list.opens-soon.description':
      'Flirting, music, a games night or just a chat: soon you will pick your channel here.',
  },
});
