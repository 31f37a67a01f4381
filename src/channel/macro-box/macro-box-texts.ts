/*
 * Holds the menu's own texts in German and English; the titles of the interactions are defined
 * beside their table.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * Texts with {nick} need that value when they are formatted, and both languages must use the same
 * placeholder. The 6 hours in ignoredText are plain words and not a parameter, so they don't
 * follow a change of the actual duration.
 */
export const macroBoxTexts = defineTexts({
  quickAccess: { id: 'channel.macrobox.category.quickaccess', de: 'Schnellzugriff', en: 'Quick access' },
  interactions: {
    id: 'channel.macrobox.category.interactions',
    de: 'Mach was mit {nick}',
    en: 'Do something with {nick}',
  },
  conversation: { id: 'channel.macrobox.conversation', de: 'Anschreiben', en: 'Write message' },
  openProfile: { id: 'channel.macrobox.openProfile', de: 'Profil öffnen', en: 'Open profile' },
  murvel: { id: 'channel.macrobox.murvel', de: 'Murveln', en: 'Murveln' },
  ignore: { id: 'channel.macrobox.ignore', de: 'Ignorieren', en: 'Ignore' },
  report: { id: 'channel.macrobox.report', de: 'Melden', en: 'Report' },
  placeholder: { id: 'channel.macrobox.input.placeholder', de: 'Nachricht an {nick}', en: 'Message to {nick}' },
  ignored: { id: 'macrobox.ignore.success.title', de: 'Du ignorierst jetzt {nick}.', en: 'You do ignore {nick} now.' },
  ignoredText: {
    id: 'macrobox.ignore.success.subtitle',
    de: 'Für die nächsten 6 Stunden werden dir keine Nachrichten von dem Mitglied mehr zugestellt.',
    en: 'For the next 6 hours you won`t receive messages of the user anymore.',
  },
});
