/*
 * Defines the German and English wording of message titles and reply buttons.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * `from` brings its own spaces because it stands directly between nick and channel link. `to` has
 * none, so its user adds them. Placeholders such as {name} must be the same in both languages.
 */
export const messageTexts = defineTexts({
  from: { id: 'PRIVATE_MESSAGE_TITLE_FROM', de: ' aus ', en: ' from ' },
  to: { id: 'TO', de: 'an', en: 'to' },
  you: { id: 'YOU', de: 'Du', en: 'You' },
  youPronoun: { id: 'YOU_PRONOUN', de: 'dich', en: 'you' },
  privateTitle: { id: 'PRIVATE_MESSAGE_TITLE', de: '{name} (privat)', en: '{name} (private)' },
  privateTitleToOneself: {
    id: 'PRIVATE_SELF_ADDRESSED_MESSAGE_TITLE',
    de: '{name} (privat an Dich)',
    en: '{name} (private to you)',
  },
  privateTitleCondensed: {
    id: 'PRIVATE_MESSAGE_TITLE_CONDENSED',
    de: '(privat an {receiver})',
    en: '(private to {receiver})',
  },
  reply: { id: 'PRIVATE_MESSAGE_REPLY', de: 'Antworten', en: 'Reply' },
});
