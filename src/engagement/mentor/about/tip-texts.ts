/*
 * Holds the German and English wording of the tips page: an introduction, and a header and a text
 * for each tip. Headers and texts are two parallel sets with the same keys. MentorSystemTips walks
 * through its pictures and looks up both sets by the picture's key.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Shown once above the list, the title in bold and the text beneath it. Neither states how many
 * tips follow, so tips can be added or dropped without rewording them.
 */
export const tipIntroTexts = defineTexts({
  title: {
    id: 'mentorsystem.about.tips.intro.title',
    de: 'Ein paar Tipps für dich im Mentorsystem',
    en: 'Some tips for you in the mentor system',
  },
  text: {
    id: 'mentorsystem.about.tips.intro.text',
    de: 'So wirst du ein richtig guter Mentor:',
    en: 'A few tips to help you become the most successful mentor possible:',
  },
});

/**
 * The order here has no effect on the page, which follows the pictures in MentorSystemTips. An
 * entry without a picture there isn't shown.
 */
export const tipHeaders = defineTexts({
  curious: { id: 'mentorsystem.about.tips.curious.header', de: 'Sei neugierig', en: 'Be curious' },
  secret: { id: 'mentorsystem.about.tips.secret.header', de: 'Mentor im Geheimen', en: 'Secret mentor' },
  introducing: { id: 'mentorsystem.about.tips.introducing.header', de: 'Stell dich vor', en: 'Introduce yourself' },
  smalltalk: {
    id: 'mentorsystem.about.tips.smalltalk.header',
    de: 'Beginne mit Smalltalk',
    en: 'Start with small talk',
  },
  emotions: { id: 'mentorsystem.about.tips.emotions.header', de: 'Zeig Gefühle', en: 'Show emotions' },
  dontgiveup: { id: 'mentorsystem.about.tips.dontgiveup.header', de: 'Gib nicht auf', en: "Don't give up" },
  grow: { id: 'mentorsystem.about.tips.grow.header', de: 'Wachst zusammen', en: 'Grow together' },
});

/**
 * A new tip needs an entry here, a header under the same key and a picture. For example, the key
 * grow brings together tip-grow.svg, the header "Grow together" and the advice to look after a
 * mentee beyond the first minutes.
 */
export const tipTexts = defineTexts({
  curious: {
    id: 'mentorsystem.about.tips.curious.text',
    de: 'Interessiere dich für deinen neuen Mentee. So werden eure Gespräche viel besser, und dein Mentee freut sich.',
    en: 'Be curious about your new mentee. This will give you much better conversations and your mentee will be delighted.',
  },
  secret: {
    id: 'mentorsystem.about.tips.secret.text',
    de: 'Beginne ein Gespräch, ohne Hilfe anzubieten oder zu sagen, dass du der Mentor bist.',
    en: "Build a conversation without offering help or saying you're the mentor.",
  },
  introducing: {
    id: 'mentorsystem.about.tips.introducing.text',
    de: 'Gestalte dein Profil so ansprechend wie möglich, damit deine Mentees wissen, mit wem sie chatten.',
    en: 'Make your profile as appealing as possible so that your mentees know who they are chatting with.',
  },
  smalltalk: {
    id: 'mentorsystem.about.tips.smalltalk.text',
    de: 'Überfordere deinen Mentee am Anfang nicht mit zu langen oder zu vielen Texten. Kurzer, einfacher Smalltalk reicht erst mal.',
    en: "Don't overwhelm your mentee at the beginning with too long or too many texts. Short, simple small talk will do for now.",
  },
  emotions: {
    id: 'mentorsystem.about.tips.emotions.text',
    de: 'Benutze Smileys wie :D',
    en: 'Use smileys like :D',
  },
  dontgiveup: {
    id: 'mentorsystem.about.tips.dontgiveup.text',
    de: 'Schreib ein zweites Mal, wenn du beim ersten Mal keine Antwort bekommst. Gerade neue Mitglieder übersehen schon mal etwas.',
    en: "Write a second time if you don't get an answer the first time. Especially new members overlook one or the other.",
  },
  grow: {
    id: 'mentorsystem.about.tips.grow.text',
    de: 'Kümmere dich nicht nur in den ersten Minuten, sondern auch in den nächsten Tagen und Wochen.',
    en: "Don't just take care of the first minutes, but also in the following days and weeks.",
  },
});
