import { defineTexts } from '#core/i18n/define-texts.ts';

/** For the card, and for the list. */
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
