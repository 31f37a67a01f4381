/*
 * Defines, in German and English, the labels of the points tab and a sentence for each way to earn
 * points. The amounts aren't part of these texts: the table in the points list pairs each sentence
 * with its number, so a new sentence shows up there after it gets an entry. The 25 messages of
 * `pingPong` are written into both languages, so a change has to touch both.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * `upTo` is a fragment without a placeholder, because it stands on a line of its own above the
 * number. The id of `tab` also serves as the React key of the tab and its panel.
 */
export const pointsTexts = defineTexts({
  tab: { id: 'mentorsystem.rewards.points.tab', de: 'Punkte sammeln', en: 'Collect points' },
  title: {
    id: 'mentorsystem.rewards.points.title',
    de: 'So viele Punkte kannst du als Mentor pro Mentee bekommen',
    en: 'Points you can get as a mentor per mentee',
  },
  upTo: { id: 'mentorsystem.rewards.points.upto', de: 'bis zu', en: 'up to' },
});

/** The ways to earn mentor points. */
export const earningTexts = defineTexts({
  mentor: {
    id: 'mentorsystem.rewards.points.mentor',
    de: 'Wenn du offizieller Mentor wirst',
    en: 'When you become an official mentor',
  },
  menteeChat: {
    id: 'mentorsystem.rewards.points.mentee-chat',
    de: 'Wenn du mit deinem Mentee schreibst',
    en: 'When you text with your mentee',
  },
  pingPong: {
    id: 'mentorsystem.rewards.points.mentee-chat-ping-pong',
    de: 'Wenn dein Mentee und du je 25 Nachrichten geschrieben habt',
    en: 'When you and your mentee each exchanged 25 messages',
  },
  friendRequest: {
    id: 'mentorsystem.rewards.points.friend-request',
    de: 'Wenn ihr Freunde werdet',
    en: 'When you accept your friend requests',
  },
  profilePhoto: {
    id: 'mentorsystem.rewards.points.profile-photo',
    de: 'Wenn dein Mentee ein Profilbild hochlädt',
    en: 'When your mentee uploads a profile photo',
  },
  profileChange: {
    id: 'mentorsystem.rewards.points.profile-change',
    de: 'Wenn dein Mentee etwas in sein Profil einträgt',
    en: 'When your mentee enters something in his profile',
  },
  profileFull: {
    id: 'mentorsystem.rewards.points.profile-full',
    de: 'Wenn dein Mentee sein Profil ganz ausgefüllt hat',
    en: 'When your mentee has completed their profile',
  },
  familyMember: {
    id: 'mentorsystem.rewards.points.family-member',
    de: 'Wenn dein Mentee Familienmitglied wird',
    en: 'When your mentee becomes a family member',
  },
});
