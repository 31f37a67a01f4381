/*
 * Holds the German and English texts of the macro box settings. The keys of macroBoxActionTexts
 * are the action ids found in the settings entries: the settings page turns them into a map and
 * looks each entry up there. A renamed key would therefore leave its action without a label, and
 * the page would show the bare id instead. Adding a text gives an action a label but doesn't offer
 * it, as the lists come from the entries.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Titles of the two lists. The page finds them by key; the id is a separate string, as with
 * quickAccess, whose id ends in quickaccess.
 */
export const macroBoxGroupTexts = defineTexts({
  interactions: { id: 'settings.macroBoxSettings.group.interactions', de: 'Interaktionen', en: 'Interactions' },
  quickAccess: { id: 'settings.macroBoxSettings.group.quickaccess', de: 'Schnellzugriff', en: 'Quick access' },
});

/** Labels by action id. */
export const macroBoxActionTexts = defineTexts({
  cake: { id: 'settings.macroBoxSettings.cake', de: 'Torte', en: 'Cake' },
  comfort: { id: 'settings.macroBoxSettings.comfort', de: 'Tröst', en: 'Comfort' },
  complain: { id: 'settings.macroBoxSettings.complain', de: 'Meckern', en: 'Complain' },
  dance: { id: 'settings.macroBoxSettings.dance', de: 'Tanzen', en: 'Dance' },
  flirt: { id: 'settings.macroBoxSettings.flirt', de: 'Flirt', en: 'Flirt' },
  frenchkiss: { id: 'settings.macroBoxSettings.frenchkiss', de: 'Zungenkuss', en: 'French kiss' },
  happy: { id: 'settings.macroBoxSettings.happy', de: 'Freu', en: 'Happy' },
  ignore: { id: 'settings.macroBoxSettings.ignore', de: 'Ignorieren', en: 'Ignore' },
  kick: { id: 'settings.macroBoxSettings.kick', de: 'Tritt', en: 'Kick' },
  kiss: { id: 'settings.macroBoxSettings.kiss', de: 'Küssen', en: 'Kiss' },
  murvel: { id: 'settings.macroBoxSettings.murvel', de: 'Murveln', en: 'Murvel' },
  love: { id: 'settings.macroBoxSettings.love', de: 'Love', en: 'Love' },
  massage: { id: 'settings.macroBoxSettings.massage', de: 'Massage', en: 'Massage' },
  report: { id: 'settings.macroBoxSettings.report', de: 'Melden', en: 'Report' },
  romantic: { id: 'settings.macroBoxSettings.romantic', de: 'Romantisch', en: 'Romantic' },
  secretkiss: { id: 'settings.macroBoxSettings.secretkiss', de: 'Secret Kiss', en: 'Secret kiss' },
  slap: { id: 'settings.macroBoxSettings.slap', de: 'Ohrfeige', en: 'Slap' },
  snuggle: { id: 'settings.macroBoxSettings.snuggle', de: 'Kuschel', en: 'Snuggle' },
  sorry: { id: 'settings.macroBoxSettings.sorry', de: 'Sorry', en: 'Sorry' },
  splash: { id: 'settings.macroBoxSettings.splash', de: 'Splash', en: 'Splash' },
  sulk: { id: 'settings.macroBoxSettings.sulk', de: 'Schmoll', en: 'Sulk' },
  tickle: { id: 'settings.macroBoxSettings.tickle', de: 'Kitzel', en: 'Tickle' },
  trick: { id: 'settings.macroBoxSettings.trick', de: 'Streich', en: 'Trick' },
});
