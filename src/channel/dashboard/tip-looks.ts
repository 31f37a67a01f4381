/*
 * Maps each tip id to what its card shows: a picture, and a title and subtitle in German and
 * English. The table keeps the words of a tip together in pairs, and one function turns them into
 * the message descriptors that the desktop and mobile cards hand to i18n. Nothing here decides
 * whether or in which order tips appear; that follows from the rules, so entries may be moved
 * freely. The imported id type ties this table to the rules.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import allowNotifications from '#ui/pictures/dashboard-tips/allowNotifications.svg';
import changeAccentColor from '#ui/pictures/dashboard-tips/changeAccentColor.svg';
import changeDynamicNavSlot from '#ui/pictures/dashboard-tips/changeDynamicNavSlot.svg';
import changeMessageDesign from '#ui/pictures/dashboard-tips/changeMessageDesign.svg';
import changeTextSize from '#ui/pictures/dashboard-tips/changeTextSize.svg';
import changeTheme from '#ui/pictures/dashboard-tips/changeTheme.svg';
import completeProfile from '#ui/pictures/dashboard-tips/completeProfile.svg';
import enterPellix from '#ui/pictures/dashboard-tips/enterPellix.svg';
import enterQuorvan from '#ui/pictures/dashboard-tips/enterQuorvan.svg';
import lowMurvel from '#ui/pictures/dashboard-tips/lowMurvel.svg';
import loyaltySystem from '#ui/pictures/dashboard-tips/loyaltySystem.svg';
import openAppsAndGames from '#ui/pictures/dashboard-tips/openAppsAndGames.svg';
import openContactFilter from '#ui/pictures/dashboard-tips/openContactFilter.svg';
import openQuests from '#ui/pictures/dashboard-tips/openQuests.svg';
import openSettings from '#ui/pictures/dashboard-tips/openSettings.svg';
import openSmileyExchange from '#ui/pictures/dashboard-tips/openSmileyExchange.svg';
import pickUpCompletedQuest from '#ui/pictures/dashboard-tips/pickUpCompletedQuest.svg';
import picoraIntro from '#ui/pictures/dashboard-tips/picoraIntro.svg';
import playTrovania from '#ui/pictures/dashboard-tips/playTrovania.svg';
import runningHappyHour from '#ui/pictures/dashboard-tips/runningHappyHour.svg';
import uploadProfilePhoto from '#ui/pictures/dashboard-tips/uploadProfilePhoto.svg';
import type { DashboardTipId } from './dashboard-tips.ts';

/** The title says what the tip is about, the subtitle why it is useful. */
type Words = readonly [title: string, subtitle: string];

/**
 * What a card gets: descriptors rather than finished strings, so that the words are chosen when
 * the card formats them. The cards limit the title to one line and the subtitle to two, so new
 * texts should be short in both languages.
 */
interface TipLook {
  readonly title: MessageDescriptor;
  readonly subtitle: MessageDescriptor;
  /** A wide picture with its subject in the middle, because narrow screens crop the sides. */
  readonly picture: string;
}

/**
 * The Record type demands an entry for every tip id and rejects unknown ones, so adding, renaming
 * or removing a rule without the matching change here is a compile error. The four loyalty tips
 * share one picture and differ in their words alone; each other tip has its own picture. In each
 * pair the title comes first. Both parts are plain strings, so a swapped pair still compiles and
 * shows the subtitle in bold. A third language would need a new field here and in tipLook.
 */
const looks: Readonly<Record<DashboardTipId, { readonly picture: string; readonly de: Words; readonly en: Words }>> = {
  runningHappyHour: {
    picture: runningHappyHour,
    de: ['Laufende Happy Hour', 'Ergattere jetzt Murvel zum Sonderpreis!'],
    en: ['Ongoing Happy Hour', 'Grab Murvel at a special price now!'],
  },
  loyaltySystemLevelLossWarning: {
    picture: loyaltySystem,
    de: ['Verlust von Treuestufe droht!', 'Sammle schnell genügend Treupunkte, um deine Stufe zu halten!'],
    en: ['Level loss might happen!', 'Collect loyalty points quickly to prevent a loss!'],
  },
  loyaltySystemPointLossWarning: {
    picture: loyaltySystem,
    de: ['Verlust von Treuepunkten droht!', 'Sammle schnell genügend Treupunkte, um einen Verlust zu verhindern!'],
    en: ['Point loss might happen!', 'Collect loyalty points quickly to prevent a loss!'],
  },
  loyaltySystemLevelUpHint: {
    picture: loyaltySystem,
    de: ['Treuestufe aufgestiegen!', 'Hole deine Belohnung ab und sammle weiter Treuepunkte!'],
    en: ['Level up!', ' Collect your bonus now!'],
  },
  uploadProfilePhoto: {
    picture: uploadProfilePhoto,
    de: ['Profilfoto hochladen', 'Zeige, wer du bist und lerne neue Leute kennen'],
    en: ['Upload Profile Photo', 'Show who you are and meet new people'],
  },
  openQuests: {
    picture: openQuests,
    de: ['Schaue dir deine Quests an', 'Erledige Aufgaben und sichere dir Belohnungen'],
    en: ['Check out your Quests', 'Complete tasks and secure rewards'],
  },
  completeProfile: {
    picture: completeProfile,
    de: ['Erzähle etwas über dich', 'Finde Leute mit den gleichen Interessen'],
    en: ['Tell something about yourself', 'Find people with the same interests'],
  },
  openSettings: {
    picture: openSettings,
    de: ['Passe Murvels an dich an', 'Stelle dir Murvels so ein, wie du es haben möchtest'],
    en: ['Customize Murvels to your liking', 'Set up Murvels the way you want it'],
  },
  picoraIntro: {
    picture: picoraIntro,
    de: ['Lerne neue Leute kennen', 'Schaue in Picora vorbei und treffe neue Menschen'],
    en: ['Meet new people', 'Check out Picora and meet new people'],
  },
  enterQuorvan: {
    picture: enterQuorvan,
    de: ['Besuch den Channel Quorvan', 'Finde dein neues Lieblingsspiel und chatte'],
    en: ['Visit the Quorvan Channel', 'Find your new favorite game and chat'],
  },
  tryLoyaltySystem: {
    picture: loyaltySystem,
    de: ['Probiere Treuestufen aus!', 'Sammle Treuepunkte und steige in den Stufen auf!'],
    en: ['Try the loyalty system!', 'Collect loyalty points and earn bonuses!'],
  },
  playTrovania: {
    picture: playTrovania,
    de: ['Trovania spielen', 'Es wird Zeit für deinen Online-Urlaub, schaue vorbei'],
    en: ['Play Trovania', "It's time for your online vacation, come by"],
  },
  enterPellix: {
    picture: enterPellix,
    de: ['Pellix entdecken', 'Hier warten viele spannende Spiele auf dich'],
    en: ['Discover Pellix', 'Many exciting games are waiting for you here'],
  },
  allowNotifications: {
    picture: allowNotifications,
    de: ['Nichts mehr verpassen', 'Benachrichtigungen an und nichts mehr verpassen!'],
    en: ["Don't miss anything", 'Turn on notifications and never miss anything!'],
  },
  openAppsAndGames: {
    picture: openAppsAndGames,
    de: ['Apps und Spiele entdecken', 'Hier warten viele spannende Spiele auf dich'],
    en: ['Discover Apps and Games', 'Many exciting games are waiting for you here'],
  },
  lowMurvel: {
    picture: lowMurvel,
    de: ['Geringer Murvelstand', 'Fülle jetzt dein Murvelkonto wieder auf'],
    en: ['Low Murvel Balance', 'Refill your Murvel account now'],
  },
  openSmileyExchange: {
    picture: openSmileyExchange,
    de: ['Entdecke die Smiley-Börse', 'Finde jetzt deinen Lieblingssmiley'],
    en: ['Discover the Smiley Exchange', 'Find your favorite smiley now'],
  },
  pickUpCompletedQuest: {
    picture: pickUpCompletedQuest,
    de: ['Schließe deine Quests ab', 'Hole jetzt deine Punkte ab und sammle weiter'],
    en: ['Complete your Quests', 'Collect your points now and keep collecting'],
  },
  openContactFilter: {
    picture: openContactFilter,
    de: ['Wer soll dich anschreiben können?', 'Stelle deinen Kontaktfilter so ein, dass du dich wohlfühlst'],
    en: ['Who should be able to message you?', 'Set your contact filter so that you feel comfortable'],
  },
  changeMessageDesign: {
    picture: changeMessageDesign,
    de: ['Chatdesign anpassen', 'Stelle ein, wie die Nachrichten im Chatraum aussehen sollen'],
    en: ['Customize chat design', 'Set how the messages should look in the chat room'],
  },
  changeAccentColor: {
    picture: changeAccentColor,
    de: ['Wähle deine Lieblingsfarbe', 'Stelle ein, in welcher Farbe Murvels für dich erstrahlen soll'],
    en: ['Choose your favorite color', 'Set the color in which Murvels should shine for you'],
  },
  changeDynamicNavSlot: {
    picture: changeDynamicNavSlot,
    de: ['Personalisiere die Navigation', 'Stelle ein, was in der Navigation angezeigt werden soll'],
    en: ['Personalize the navigation', 'Set what should be displayed in the navigation'],
  },
  changeTheme: {
    picture: changeTheme,
    de: ['Hell oder Dunkel?', 'Stelle ein, ob du Murvels im Dark oder Lightmode nutzen möchtest'],
    en: ['Light or dark?', 'Set whether you want to use Murvels in dark or light mode'],
  },
  changeTextSize: {
    picture: changeTextSize,
    de: ['Schriftgröße anpassen', 'Stelle ein, wie groß du die Schrift in Murvels haben möchtest'],
    en: ['Adjust font size', 'Set how large you want the font in Murvels to be'],
  },
};

/**
 * Builds the look from the table entry. For changeTheme, the title gets the id
 * channel.dashboard.tip.changeTheme.title with the words "Hell oder Dunkel?" and "Light or dark?",
 * and the subtitle gets an id that ends in subtitle instead. The cards call this in each render
 * and receive a new object each time, so a look can't be recognized by identity; use the tip id
 * for that.
 */
export function tipLook(id: DashboardTipId): TipLook {
  // There is no fallback: an id without an entry would throw here while destructuring. The tip
  // list takes its ids from the same keys that the table is typed with, so each tip in it has an
  // entry.
  const { picture, de, en } = looks[id];
  // The message ids are derived from the tip id, so renaming a tip also renames its two messages,
  // and translations kept under the former ids would no longer match. Index 0 of a pair becomes
  // the title and index 1 the subtitle, in both languages.
  const texts = defineTexts({
    title: { id: `channel.dashboard.tip.${id}.title`, de: de[0], en: en[0] },
    subtitle: { id: `channel.dashboard.tip.${id}.subtitle`, de: de[1], en: en[1] },
  });
  // The texts are spread under the keys they were defined with, which have to stay title and
  // subtitle to fit TipLook.
  return { ...texts, picture };
}
