/*
 * Holds the table of details that a profile can show, grouped into categories. Each entry joins a
 * title and a picture with either a `words` function or a component that draws the value. The
 * `words` functions are built by the helpers from profile-detail.ts and run only when a caller
 * passes a user and an I18n, so one constant table serves all profiles. Missing data isn't an
 * error: the helpers turn it into an empty list, and the caller then leaves out the row. The order
 * of the arrays is the order on the screen.
 */
import { formatDayOrDate } from '#core/i18n/day-texts.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import birthdayPicture from '#ui/pictures/profile-entries/birthday.svg';
import booksPicture from '#ui/pictures/profile-entries/books.svg';
import childrenPicture from '#ui/pictures/profile-entries/children.svg';
import cmPicture from '#ui/pictures/profile-entries/cm.svg';
import countryPicture from '#ui/pictures/profile-entries/country.svg';
import heartPicture from '#ui/pictures/profile-entries/heart.svg';
import heartsPicture from '#ui/pictures/profile-entries/hearts.svg';
import hickeysPicture from '#ui/pictures/profile-entries/hickeys.svg';
import hobbiesPicture from '#ui/pictures/profile-entries/hobbies.svg';
import languagePicture from '#ui/pictures/profile-entries/language.svg';
import lastChannelPicture from '#ui/pictures/profile-entries/last-channel.svg';
import lastOnlinePicture from '#ui/pictures/profile-entries/last-online.svg';
import mcmPicture from '#ui/pictures/profile-entries/mcm.svg';
import memberStatusPicture from '#ui/pictures/profile-entries/member-status.svg';
import mentorPicture from '#ui/pictures/profile-entries/mentor.svg';
import moviesPicture from '#ui/pictures/profile-entries/movies.svg';
import murvelPicture from '#ui/pictures/profile-entries/murvel.svg';
import musicPicture from '#ui/pictures/profile-entries/music.svg';
import myChannelPicture from '#ui/pictures/profile-entries/mychannel.svg';
import namePicture from '#ui/pictures/profile-entries/name.svg';
import offlinePicture from '#ui/pictures/profile-entries/offline.svg';
import orientationPicture from '#ui/pictures/profile-entries/orientation.svg';
import philosophyPicture from '#ui/pictures/profile-entries/philosophy.svg';
import cityPicture from '#ui/pictures/profile-entries/plz.svg';
import questPicture from '#ui/pictures/profile-entries/quest.svg';
import registrationPicture from '#ui/pictures/profile-entries/reg-date.svg';
import relationshipPicture from '#ui/pictures/profile-entries/relationship.svg';
import rosesPicture from '#ui/pictures/profile-entries/roses.svg';
import seriesPicture from '#ui/pictures/profile-entries/series.svg';
import smokerPicture from '#ui/pictures/profile-entries/smoker.svg';
import vivozaPicture from '#ui/pictures/profile-entries/stammi-months.svg';
import teamsPicture from '#ui/pictures/profile-entries/teams.svg';
import timePicture from '#ui/pictures/profile-entries/time.svg';
import {
  childrenLabel,
  communityStatusDisplayLabel,
  countryLabel,
  relationshipStatusLabel,
  sexualOrientationLabel,
  smokerLabel,
} from '../entries/choice-labels.ts';
import type { ProfileUser } from '../view/profile-data.ts';
import { MurvelAmount } from './murvel-amount.tsx';
import {
  channels,
  count,
  type DrawnDetail,
  day,
  nicks,
  one,
  type ProfileDetail,
  text,
  texts,
} from './profile-detail.ts';

/**
 * The id of a title is also the React key of its row, so two details of one category must not
 * share an id. `philosophy` is only the first half of a phrase that its value completes, as in
 * `Unterstützt die: Murvels-Philosophie`. Changing one of the two texts alone can break the
 * phrase.
 */
const titles = defineTexts({
  name: { id: 'ENTRY_NAME', de: 'Name', en: 'Name' },
  dateOfBirth: { id: 'ENTRY_DATE_OF_BIRTH', de: 'Geburtsdatum', en: 'Date of birth' },
  relationship: { id: 'ENTRY_RELATIONSHIP_STATUS', de: 'Beziehungsstatus', en: 'Relationship status' },
  orientation: { id: 'ENTRY_SEXUAL_ORIENTATION', de: 'Sexuelle Orientierung', en: 'Sexual orientation' },
  children: { id: 'ENTRY_CHILDREN', de: 'Kinder', en: 'Children' },
  smoker: { id: 'ENTRY_SMOKER', de: 'Raucher', en: 'Smoker' },
  country: { id: 'ENTRY_COUNTRY', de: 'Land', en: 'Country' },
  city: { id: 'ENTRY_CITY', de: 'Stadt', en: 'City' },
  languages: { id: 'ENTRY_LANGUAGES', de: 'Sprachen', en: 'Languages' },
  hobbies: { id: 'ENTRY_HOBBIES', de: 'Hobbies', en: 'Hobbys' },
  music: { id: 'ENTRY_MUSIC', de: 'Musik', en: 'Music' },
  movies: { id: 'ENTRY_MOVIES', de: 'Filme', en: 'Movies' },
  series: { id: 'ENTRY_SERIES', de: 'Serien', en: 'Series' },
  books: { id: 'ENTRY_BOOKS', de: 'Bücher', en: 'Books' },
  lastOnline: { id: 'ENTRY_LAST_ONLINE_TIME', de: 'Zuletzt online', en: 'Last online' },
  lastChannel: { id: 'ENTRY_LAST_CHANNEL', de: 'Letzter Channel', en: 'Last Channel' },
  murvel: { id: 'ENTRY_MURVEL', de: 'Murvel', en: 'Murvel' },
  onlineMinutes: { id: 'ENTRY_ONLINE_MINUTES', de: 'Onlineminuten', en: 'Online minutes' },
  dateOfRegistration: { id: 'ENTRY_DATE_OF_REGISTRATION', de: 'Mitglied seit', en: 'Date of registration' },
  teams: { id: 'ENTRY_TEAMS', de: 'Teams', en: 'Teams' },
  communityStatus: { id: 'ENTRY_COMMUNITY_STATUS', de: 'Community-Status', en: 'Community-status' },
  vivozaMonths: { id: 'ENTRY_VIVOZA_MONTHS', de: 'Vivoza-Monate', en: 'Vivoza months' },
  myChannel: { id: 'ENTRY_MY_CHANNEL', de: 'MyChannel', en: 'MyChannel' },
  cm: { id: 'ENTRY_CM', de: 'CM', en: 'CM' },
  mcm: { id: 'ENTRY_MCM', de: 'MCM', en: 'MCM' },
  philosophy: { id: 'ENTRY_SUPPORTS_MURVELS_PHILOSOPHY', de: 'Unterstützt die', en: 'Supports the' },
  hickeys: { id: 'ENTRY_HICKEYS', de: 'Knutschflecke', en: 'Hickeys' },
  roses: { id: 'ENTRY_ROSES', de: 'Erhaltene Rosen', en: 'Received roses' },
  receivedHearts: { id: 'ENTRY_RECEIVED_HEARTS', de: 'Erhaltene Herzen', en: 'Received hearts' },
  givenHeart: { id: 'ENTRY_GIVEN_HEART', de: 'Herz vergeben an', en: 'Gave the heart to' },
  mentorPoints: { id: 'ENTRY_MENTOR_POINTS', de: 'Mentor-Punkte', en: 'Mentor points' },
  quests: { id: 'ENTRY_QUEST_TITLE', de: 'Quests', en: 'Quests' },
});

/**
 * Texts that stand in the value of a detail, where the member's data is only a flag or a number.
 * The placeholder `{level}` is filled by describeQuests and must keep that name in each language.
 */
const values = defineTexts({
  onlineNow: { id: 'profile.last-online.now', de: 'Gerade online', en: 'Online right now' },
  philosophy: { id: 'ENTRY_SUPPORTS_MURVELS_PHILOSOPHY_VALUE', de: 'Murvels-Philosophie', en: 'Murvels-Philosophy' },
  questLevel: { id: 'ENTRY_QUEST_LEVEL', de: 'Level {level}', en: 'Level {level}' },
});

/**
 * The id of a heading is also the React key of its category and part of the name of its error
 * boundary, such as `Details CATEGORY_GENERAL`. It must therefore be unique among the categories.
 */
const headings = defineTexts({
  general: { id: 'CATEGORY_GENERAL', de: 'Allgemein', en: 'General' },
  lifestyle: { id: 'CATEGORY_LIFESTYLE', de: 'Lifestyle', en: 'Lifestyle' },
  activity: { id: 'CATEGORY_ACTIVITY', de: 'Aktivität', en: 'Activity' },
  community: { id: 'CATEGORY_COMMUNITY', de: 'Community', en: 'Community' },
  achievements: { id: 'CATEGORY_ACHIEVEMENTS', de: 'Erfolge', en: 'Achievements' },
});

/**
 * A group of details under one heading. The heading is drawn only if at least one detail yields a
 * row, so a category may consist of nothing but optional details.
 */
export interface DetailsCategory {
  readonly heading: MessageDescriptor;
  /**
   * Readers tell the two kinds apart by whether the key `words` or `Value` is present, so an entry
   * should have only one of them. With both, an empty list of words would hide the component, and
   * other words would be ignored in favour of it.
   */
  readonly details: readonly (ProfileDetail | DrawnDetail)[];
}

/**
 * Kept outside the function because formatters are cached by the identity of their options, and a
 * new object for each call would miss that cache. It has no date fields, since the day is written
 * separately.
 */
const clock: Intl.DateTimeFormatOptions = { hour: 'numeric', minute: 'numeric' };

/**
 * Returns a text in each case and never undefined, so the row also appears on an empty profile.
 * For a member who was last online at 09:00 today, the German result is `heute (09:00)`; for the
 * time '0' it is `-`.
 */
function describeLastOnline({ isOnline, lastOnlineTime }: ProfileUser, i18n: I18n): string {
  // Comes before the time, because a member who is online can have a last online time as well.
  // That time would otherwise be shown as if the member had left.
  if (isOnline) return i18n.format(values.onlineNow);
  const time = Number(lastOnlineTime);
  // Written as a negation to catch NaN too. Number(null) is 0 and Number(undefined) is NaN, and
  // neither is greater than 0, whereas `time <= 0` would let NaN through to the formatters. The
  // last channel detail makes the same comparison to choose its dash, so change both together. If
  // the time is valid but the channel name is null, that detail has no words and its row is left
  // out.
  if (!(time > 0)) return '-';
  // Only the day text is put in lower case. The clock time stays as the locale writes it, so an
  // English `AM` or `PM` keeps its capitals.
  return `${formatDayOrDate(time, i18n).toLowerCase()} (${i18n.formatDateTime(time, clock)})`;
}

/**
 * Level 0, null and undefined all give undefined, which `text` turns into an empty list, so there
 * is no row. Level 3 gives `Level 3`. The property is renamed to `level` to match the placeholder
 * in the text.
 */
const describeQuests = ({ engagementSystemLevel: level }: ProfileUser, i18n: I18n) =>
  level ? i18n.format(values.questLevel, { level }) : undefined;

/** The details of a profile in their order, which follow the readme. */
export const profileDetails: readonly DetailsCategory[] = [
  {
    heading: headings.general,
    details: [
      { title: titles.name, picture: namePicture, words: text(user => user.name) },
      { title: titles.dateOfBirth, picture: birthdayPicture, words: day(user => user.dateOfBirth) },
      {
        title: titles.relationship,
        picture: relationshipPicture,
        words: text((user, i18n) => relationshipStatusLabel(i18n, user.relationshipStatus)),
      },
      {
        title: titles.orientation,
        picture: orientationPicture,
        words: text((user, i18n) => sexualOrientationLabel(i18n, user.sexualOrientation)),
      },
      {
        title: titles.children,
        picture: childrenPicture,
        words: text((user, i18n) => childrenLabel(i18n, user.children)),
      },
      { title: titles.smoker, picture: smokerPicture, words: text((user, i18n) => smokerLabel(i18n, user.smoker)) },
      {
        title: titles.country,
        picture: countryPicture,
        words: text((user, i18n) => countryLabel(i18n, user.countryEnum)),
      },
      { title: titles.city, picture: cityPicture, words: text(user => user.city) },
      { title: titles.languages, picture: languagePicture, words: texts(user => user.languages) },
    ],
  },
  {
    heading: headings.lifestyle,
    details: [
      { title: titles.hobbies, picture: hobbiesPicture, words: texts(user => user.hobbies) },
      { title: titles.music, picture: musicPicture, words: texts(user => user.music) },
      { title: titles.movies, picture: moviesPicture, words: texts(user => user.movies) },
      { title: titles.series, picture: seriesPicture, words: texts(user => user.series) },
      { title: titles.books, picture: booksPicture, words: texts(user => user.books) },
    ],
  },
  {
    heading: headings.activity,
    details: [
      {
        title: titles.lastOnline,
        // A function, because this picture depends on the member. It reads the same flag as
        // describeLastOnline, so the picture and the words agree about whether the member is
        // online.
        picture: user => (user.isOnline ? lastOnlinePicture : offlinePicture),
        words: text(describeLastOnline),
      },
      {
        title: titles.lastChannel,
        picture: lastChannelPicture,
        words: channels(one(user => (Number(user.lastOnlineTime) > 0 ? user.latestOnlineChannelName : '-'))),
      },
      { title: titles.murvel, picture: murvelPicture, Value: MurvelAmount },
      { title: titles.onlineMinutes, picture: timePicture, words: count(user => user.onlineMinutes) },
      { title: titles.dateOfRegistration, picture: registrationPicture, words: day(user => user.dateOfRegistration) },
    ],
  },
  {
    heading: headings.community,
    details: [
      { title: titles.teams, picture: teamsPicture, words: texts(user => user.teams) },
      {
        title: titles.communityStatus,
        picture: memberStatusPicture,
        words: text((user, i18n) => communityStatusDisplayLabel(i18n, user.status)),
      },
      { title: titles.vivozaMonths, picture: vivozaPicture, words: count(user => user.vivozaMonths) },
      { title: titles.myChannel, picture: myChannelPicture, words: channels(one(user => user.myChannelName)) },
      { title: titles.cm, picture: cmPicture, words: channels(one(user => user.moderatedChannelName)) },
      { title: titles.mcm, picture: mcmPicture, words: channels(user => user.moderatedMyChannelNames) },
      {
        title: titles.philosophy,
        picture: philosophyPicture,
        words: text((user, i18n) => (user.supportsMurvelsPhilosophy ? i18n.format(values.philosophy) : undefined)),
      },
    ],
  },
  {
    heading: headings.achievements,
    details: [
      { title: titles.hickeys, picture: hickeysPicture, words: count(user => user.hickeys) },
      { title: titles.roses, picture: rosesPicture, words: count(user => user.roses) },
      { title: titles.receivedHearts, picture: heartsPicture, words: nicks(user => user.receivedHearts) },
      { title: titles.givenHeart, picture: heartPicture, words: nicks(one(user => user.givenHeart)) },
      { title: titles.mentorPoints, picture: mentorPicture, words: count(user => user.mentorPoints) },
      { title: titles.quests, picture: questPicture, words: text(describeQuests) },
    ],
  },
];
