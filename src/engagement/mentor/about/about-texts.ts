/*
 * Holds the German and English wording of the pages that explain the mentor system: tab titles,
 * questions, answers and the words of the links within the answers. MentorSystemInfo joins a
 * question to its answer through their common key, and fills the placeholders in the answers with
 * links. Paragraphs within an answer are separated by line breaks in the text itself, which show
 * up because that page keeps them when rendering.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The names passed to useReportShown are separate strings, so rewording a title here doesn't
 * change what is reported.
 */
export const aboutTexts = defineTexts({
  infoTab: { id: 'mentorsystem.about.info.tab', de: 'Infos', en: 'Infos' },
  tipsTab: { id: 'mentorsystem.about.tips.tab', de: 'Tipps', en: 'Tips' },
});

/**
 * Each key here needs a counterpart in answerTexts. MentorSystemInfo lists the keys itself, and
 * that list decides which questions appear and in which order, so a question added here stays
 * hidden until its key is added there.
 */
export const questionTexts = defineTexts({
  meaning: {
    id: 'mentorsystem.about.info.meaning.header',
    de: 'Was ist das Mentorsystem?',
    en: 'What is the mentor system?',
  },
  conditions: {
    id: 'mentorsystem.about.info.conditions.header',
    de: 'Wann kann ich Mentor werden?',
    en: 'When can I become a mentor?',
  },
  benefits: {
    id: 'mentorsystem.about.info.benefits.header',
    de: 'Was habe ich davon, Mentor zu sein?',
    en: 'What do I get as a mentor?',
  },
  how: { id: 'mentorsystem.about.info.how.header', de: 'Wie werde ich Mentor?', en: 'How do I become a mentor?' },
});

/** {familyMember} and {mentorPoints} are links with their own texts. */
export const answerTexts = defineTexts({
  meaning: {
    id: 'mentorsystem.about.info.meaning.text',
    de: 'Das Mentorsystem heißt neue Mitglieder im Chat willkommen und macht ihnen die ersten Gespräche leicht. Dafür bekommen erfahrene Chatter neue Mitglieder vorgestellt, um die sie sich kümmern.',
    en: 'The mentor system welcomes new members in the chat and makes their first conversations possible. To do this, more experienced chatters are given new members to look after.',
  },
  conditions: {
    id: 'mentorsystem.about.info.conditions.text',
    de: 'Spätestens als {familyMember} kannst du Mentor werden. Wenn gerade viele Mentoren gebraucht werden und du gut dazu passt, geht es auch früher. Im Mentorsystem lernst du neue Leute kennen und führst gute Gespräche.',
    en: 'At the latest as a {familyMember} you can become a mentor. When mentors are much needed and you seem suitable, it can happen earlier. The mentor system helps you to meet new people and to have good conversations.',
  },
  benefits: {
    id: 'mentorsystem.about.info.benefits.text',
    de: 'Als Mentor sammelst du {mentorPoints} und Smileys. Für je 10 neue Kontakte bekommst du außerdem 1 Murvel, und noch einen jedes Mal, wenn du zum Mentor ernannt wirst.\n\nPunkte gibt es vom ersten Moment an. Als offizieller Mentor bekommst du viel mehr davon, wenn dein Mentee fleißig chattet. Kümmere dich also auch auf Dauer um deinen Mentee.',
    en: 'As a mentor you collect {mentorPoints} and smileys. You also get 1 Murvel for every 10 contacts you make, and for each time you are successfully appointed as a mentor.\n\nYou get points from the first moment on. As an official mentor you get many more when your mentee chats actively, so look after your mentee for a long time.',
  },
  how: {
    id: 'mentorsystem.about.info.how.text',
    de: 'Neue Mitglieder werden dir als mögliche Mentees vorgeschlagen. Am besten wechselst du in ihren Channel und beginnst ein Gespräch. Unsere Tipps dafür kommen aus vielen Jahren Erfahrung. Von da an bist du Mentor-Anwärter. Mentor wirst du erst, wenn ihr beide mindestens 5 Nachrichten geschrieben habt.',
    en: "New members are suggested to you as possible mentees. It's best to switch to their channel and start a conversation. Our tips for it come from many years of experience. At this moment you are a mentor candidate. You become a mentor once both of you have exchanged at least 5 messages.",
  },
});

/**
 * These words are texts of their own so that each can sit inside a link element. They have to fit
 * the sentence around them in both languages: "At the latest as a {familyMember} you can become a
 * mentor" reads "as a family member" once filled in. A placeholder is filled through the entry of
 * the same name in the links object of MentorSystemInfo, so the two names must change together.
 */
export const answerLinkTexts = defineTexts({
  familyMember: {
    id: 'mentorsystem.about.info.conditions.text.family-member',
    de: 'Familienmitglied',
    en: 'family member',
  },
  mentorPoints: {
    id: 'mentorsystem.about.info.benefits.text.mentor-points',
    de: 'Mentorpunkte',
    en: 'mentor points',
  },
});
