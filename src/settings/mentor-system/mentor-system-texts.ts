/*
 * Holds the German and English labels of the two mentor pause switches and the title of their
 * group, each under its text id.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

export const mentorSystemTexts = defineTexts({
  pauseToday: {
    id: 'settings.mentorSystemSettings.settingsGroup.pause-today',
    de: 'Heute pausieren',
    en: 'Pause for today',
  },
  pauseTwoWeeks: {
    id: 'settings.mentorSystemSettings.settingsGroup.pause-two-weeks',
    de: '14-Tage pausieren',
    en: 'Pause for 14 days',
  },
  title: { id: 'settings.mentorSystemSettings.settingsGroup.title', de: 'Mentorsystem', en: 'Mentor system' },
});
