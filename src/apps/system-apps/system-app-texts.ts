import { createFormatProvider } from '#core/i18n/message-format-provider.ts';

export const systemAppTexts = createFormatProvider({
  de: {
    'global-apps.title': 'Apps und Spiele',
    'global-apps.opens-soon.title': 'Die Spielesammlung wird ausgepackt',
    'global-apps.opens-soon.description': 'Würfeln, raten, um die Welt segeln: Bald kannst du hier mit allen spielen.',
    'engagement-system.title': 'Quests',
    'engagement-system.opens-soon.title': 'Deine Quests warten schon',
    'engagement-system.opens-soon.description':
      'Bald holst du dir hier jeden Tag kleine Aufgaben und große Belohnungen.',
    'smiley-trade.title': 'Smiley-Börse',
    'smiley-trade.opens-soon.title': 'Die Smileys putzen sich heraus',
    'smiley-trade.opens-soon.description': 'Bald tauschst, ersteigerst und verkaufst du sie hier.',
  },
  en: {
    'global-apps.title': 'Apps and games',
    'global-apps.opens-soon.title': 'We are unpacking the games',
    'global-apps.opens-soon.description':
      'Rolling dice, guessing, sailing around the world: soon you will play with everybody here.',
    'engagement-system.title': 'Quests',
    'engagement-system.opens-soon.title': 'Your quests are waiting',
    'engagement-system.opens-soon.description': 'Soon you will find small tasks and big rewards here, every day.',
    'smiley-trade.title': 'Smiley-Börse',
    'smiley-trade.opens-soon.title': 'The smileys are dressing up',
    'smiley-trade.opens-soon.description': 'Soon you will swap, auction and sell them here.',
  },
});
