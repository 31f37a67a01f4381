import { defineTexts } from '#core/i18n/define-texts.ts';

/** Used by the card and by the list of conversations. */
export const birthdayTexts = defineTexts({
  birthday: {
    id: 'conversation.message.birthday1',
    de: '{nick} hat heute Geburtstag!',
    en: "It's the birthday of {nick} today!",
  },
  congratulate: {
    id: 'conversation.message.birthday2',
    de: 'Schicke doch ein paar Glückwünsche.',
    en: 'Please send some congratulations.',
  },
});
