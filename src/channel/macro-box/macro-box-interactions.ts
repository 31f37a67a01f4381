/*
 * Defines the interactions that members can choose from and brings them into a member's own order.
 * The table is fixed and its order is the default. chooseInteractions compares it with the entries
 * from the settings by id: it drops what is switched off, moves the listed interactions to the
 * front and leaves the rest behind them. An interaction added to the table therefore shows up for
 * members whose settings don't mention it yet.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import cake from '#ui/pictures/interactions/cake.svg';
import comfort from '#ui/pictures/interactions/comfort.svg';
import complain from '#ui/pictures/interactions/complain.svg';
import dance from '#ui/pictures/interactions/dance.svg';
import flirt from '#ui/pictures/interactions/flirt.svg';
import frenchkiss from '#ui/pictures/interactions/frenchkiss.svg';
import happy from '#ui/pictures/interactions/happy.svg';
import kick from '#ui/pictures/interactions/kick.svg';
import kiss from '#ui/pictures/interactions/kiss.svg';
import love from '#ui/pictures/interactions/love.svg';
import massage from '#ui/pictures/interactions/massage.svg';
import romantic from '#ui/pictures/interactions/romantic.svg';
import secretkiss from '#ui/pictures/interactions/secretkiss.svg';
import slap from '#ui/pictures/interactions/slap.svg';
import snuggle from '#ui/pictures/interactions/snuggle.svg';
import sorry from '#ui/pictures/interactions/sorry.svg';
import splash from '#ui/pictures/interactions/splash.svg';
import sulk from '#ui/pictures/interactions/sulk.svg';
import tickle from '#ui/pictures/interactions/tickle.svg';
import trick from '#ui/pictures/interactions/trick.svg';

/**
 * Id, command and tracking id are separate because they often differ. The cake, for example, has
 * the id "cake", the command "torte" and the tracking id "Torte_Clicked".
 */
export interface MacroBoxInteraction {
  /**
   * Matched with the ids in the settings, so it has to be unique and stable. After a renaming, the
   * old entry would match nothing and the interaction would move to the end, even if it had been
   * switched off.
   */
  readonly id: string;
  /**
   * A descriptor and not a finished text, so the language is chosen when the title is formatted.
   */
  readonly title: MessageDescriptor;
  /** The command that is sent to the channel, followed by the member's nick. */
  readonly command: string;
  readonly picture: string;
  /** Size of the picture in px. */
  readonly width: number;
  readonly height: number;
  /**
   * Written out for each interaction, because it follows neither the id nor the command
   * consistently: "complain" is tracked as "Meckern_Clicked", and "dance" as "Tanzen_Clicked".
   * Changing one splits the statistics of that interaction.
   */
  readonly trackingId: string;
}

/**
 * The keys equal the ids of the interactions, but the table refers to each title explicitly. A new
 * interaction needs a title here as well as an entry in the table below.
 */
const titles = defineTexts({
  kiss: { id: 'channel.macrobox.kiss', de: 'Küssen', en: 'Kiss' },
  frenchkiss: { id: 'channel.macrobox.frenchkiss', de: 'Zungenkuss', en: 'French kiss' },
  happy: { id: 'channel.macrobox.happy', de: 'Freu', en: 'Happy' },
  snuggle: { id: 'channel.macrobox.snuggle', de: 'Kuschel', en: 'Snuggle' },
  tickle: { id: 'channel.macrobox.tickle', de: 'Kitzel', en: 'Tickle' },
  dance: { id: 'channel.macrobox.dance', de: 'Tanzen', en: 'Dance' },
  sorry: { id: 'channel.macrobox.sorry', de: 'Sorry', en: 'Sorry' },
  comfort: { id: 'channel.macrobox.comfort', de: 'Tröst', en: 'Comfort' },
  sulk: { id: 'channel.macrobox.sulk', de: 'Schmoll', en: 'Sulk' },
  complain: { id: 'channel.macrobox.complain', de: 'Meckern', en: 'Complain' },
  trick: { id: 'channel.macrobox.trick', de: 'Streich', en: 'Trick' },
  cake: { id: 'channel.macrobox.cake', de: 'Torte', en: 'Cake' },
  splash: { id: 'channel.macrobox.splash', de: 'Splash', en: 'Splash' },
  kick: { id: 'channel.macrobox.kick', de: 'Tritt', en: 'Kick' },
  slap: { id: 'channel.macrobox.slap', de: 'Ohrfeige', en: 'Slap' },
  love: { id: 'channel.macrobox.love', de: 'Love', en: 'Love' },
  flirt: { id: 'channel.macrobox.flirt', de: 'Flirt', en: 'Flirt' },
  massage: { id: 'channel.macrobox.massage', de: 'Massage', en: 'Massage' },
  romantic: { id: 'channel.macrobox.romantic', de: 'Romantisch', en: 'Romantic' },
  secretkiss: { id: 'channel.macrobox.secretkiss', de: 'Secret Kiss', en: 'Secret kiss' },
});

/** The interactions between members, in the default order. */
export const macroBoxInteractions: readonly MacroBoxInteraction[] = [
  { id: 'kiss', title: titles.kiss, command: 'kiss', picture: kiss, width: 33, height: 18, trackingId: 'Kiss_Clicked' },
  {
    id: 'frenchkiss',
    title: titles.frenchkiss,
    command: 'kizz',
    picture: frenchkiss,
    width: 37,
    height: 20,
    trackingId: 'Kizz_Clicked',
  },
  {
    id: 'happy',
    title: titles.happy,
    command: 'freu',
    picture: happy,
    width: 19,
    height: 16,
    trackingId: 'Freu_Clicked',
  },
  {
    id: 'snuggle',
    title: titles.snuggle,
    command: 'kuschel',
    picture: snuggle,
    width: 29,
    height: 15,
    trackingId: 'Kuschel_Clicked',
  },
  {
    id: 'tickle',
    title: titles.tickle,
    command: 'kitzel',
    picture: tickle,
    width: 59,
    height: 25,
    trackingId: 'Kitzel_Clicked',
  },
  {
    id: 'dance',
    title: titles.dance,
    command: 'dance',
    picture: dance,
    width: 19,
    height: 14,
    trackingId: 'Tanzen_Clicked',
  },
  {
    id: 'sorry',
    title: titles.sorry,
    command: 'sorry',
    picture: sorry,
    width: 35,
    height: 27,
    trackingId: 'Sorry_Clicked',
  },
  {
    id: 'comfort',
    title: titles.comfort,
    command: 'tröst',
    picture: comfort,
    width: 54,
    height: 29,
    trackingId: 'Tröst_Clicked',
  },
  {
    id: 'sulk',
    title: titles.sulk,
    command: 'schmoll',
    picture: sulk,
    width: 33,
    height: 24,
    trackingId: 'Schmoll_Clicked',
  },
  {
    id: 'complain',
    title: titles.complain,
    command: 'complain',
    picture: complain,
    width: 45,
    height: 32,
    trackingId: 'Meckern_Clicked',
  },
  {
    id: 'trick',
    title: titles.trick,
    command: 'trick',
    picture: trick,
    width: 41,
    height: 20,
    trackingId: 'Streich_Clicked',
  },
  {
    id: 'cake',
    title: titles.cake,
    command: 'torte',
    picture: cake,
    width: 59,
    height: 27,
    trackingId: 'Torte_Clicked',
  },
  {
    id: 'splash',
    title: titles.splash,
    command: 'splash',
    picture: splash,
    width: 51,
    height: 45,
    trackingId: 'Splash_Clicked',
  },
  {
    id: 'kick',
    title: titles.kick,
    command: 'tritt',
    picture: kick,
    width: 19,
    height: 15,
    trackingId: 'Tritt_Clicked',
  },
  {
    id: 'slap',
    title: titles.slap,
    command: 'ohrfeige',
    picture: slap,
    width: 41,
    height: 18,
    trackingId: 'Ohrfeige_Clicked',
  },
  { id: 'love', title: titles.love, command: 'love', picture: love, width: 57, height: 14, trackingId: 'Love_Clicked' },
  {
    id: 'flirt',
    title: titles.flirt,
    command: 'flirt',
    picture: flirt,
    width: 34,
    height: 34,
    trackingId: 'Flirt_Clicked',
  },
  {
    id: 'massage',
    title: titles.massage,
    command: 'massage',
    picture: massage,
    width: 76,
    height: 58,
    trackingId: 'Massage_Clicked',
  },
  {
    id: 'romantic',
    title: titles.romantic,
    command: 'romantic',
    picture: romantic,
    width: 60,
    height: 57,
    trackingId: 'Romantisch_Clicked',
  },
  {
    id: 'secretkiss',
    title: titles.secretkiss,
    command: 'secretkiss',
    picture: secretkiss,
    width: 41,
    height: 16,
    trackingId: 'Secret Kiss_Clicked',
  },
];

/**
 * An entry of the member's settings. Its position in the list is the place of the interaction in
 * the menu.
 */
interface ChosenEntry {
  /**
   * May name an interaction that doesn't exist in the table. Such an entry has no effect on the
   * result.
   */
  readonly id: string;
  /**
   * False hides the interaction. This differs from a missing entry, which leaves it visible at the
   * end.
   */
  readonly active: boolean;
}

/** Returns the interactions in the member's own order. Those that aren't in the settings yet come last. */
export function chooseInteractions(entries: readonly ChosenEntry[]): readonly MacroBoxInteraction[] {
  // Gives the sort key of an interaction, which is also the index of its entry. If an id occurs
  // twice, the first entry counts.
  const placeOf = ({ id }: MacroBoxInteraction) => {
    const place = entries.findIndex(entry => entry.id === id);
    // An interaction without an entry gets the index just past the end. It sorts behind the listed
    // ones, and looking up its entry gives undefined. Returning -1 instead would put it first.
    return place < 0 ? entries.length : place;
  };
  // With the entries slap, highfive and kiss, slap has place 0, kiss has place 2 and the others
  // have place 3; highfive matches nothing. The result begins with slap and kiss, and the rest
  // keep their default order, because the sort is stable. The filter compares with false on
  // purpose: a missing entry gives undefined and stays in. With no entries, all places are 0 and
  // the default order remains. The shared table isn't changed, since both steps return new arrays.
  return macroBoxInteractions
    .filter(interaction => entries[placeOf(interaction)]?.active !== false)
    .toSorted((one, other) => placeOf(one) - placeOf(other));
}
