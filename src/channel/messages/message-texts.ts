import { defineTexts } from '#core/i18n/define-texts.ts';

export const messageTexts = defineTexts({
  from: { id: 'PRIVATE_MESSAGE_TITLE_FROM', de: ' aus ', en: ' from ' },
  to: { id: 'TO', de: 'an', en: 'to' },
  you: { id: 'YOU', de: 'Du', en: 'You' },
  youPronoun: { id: 'YOU_PRONOUN', de: 'dich', en: 'you' },
  privateTitle: { id: 'PRIVATE_MESSAGE_TITLE', de: '{name} (privat)', en: '{name} (private)' },
  reply: { id: 'PRIVATE_MESSAGE_REPLY', de: 'Antworten', en: 'Reply' },
});
