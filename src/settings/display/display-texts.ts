/*
 * Holds the German and English wording for the tabs, the group titles and the menu setting of the
 * display page.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The text for the menu slot names the 4th position, which follows from the three fixed entries in
 * the menu settings. Both have to change together.
 */
export const displayTexts = defineTexts({
  channelTab: { id: 'displaySettings.tabTitle.channel', de: 'Channel', en: 'Channel' },
  globalTab: { id: 'displaySettings.tabTitle.global', de: 'Global', en: 'Global' },
  mode: { id: 'displaySettings.group.mode', de: 'Modus', en: 'Mode' },
  accent: { id: 'displaySettings.group.accent', de: 'Akzent', en: 'Accent' },
  menu: { id: 'displaySettings.group.menu', de: 'Menüleiste anpassen', en: 'Customize menu bar' },
  menuSlot: {
    id: 'displaySettings.menu.slot',
    de: 'Welche App soll an der 4. Position der Menüleiste angezeigt werden?',
    en: 'Which app should be shown in the 4th position of the menu bar?',
  },
  dynamicSlot: {
    id: 'displaySettings.menu.slot.dynamic',
    de: 'Dynamisch (zuletzt verwendete App)',
    en: 'Dynamic (last used app)',
  },
});
