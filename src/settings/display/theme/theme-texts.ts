/*
 * Holds the German and English texts of the theme mode dropdown and of the accent settings.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The keys light, dark and system have to match the values of ThemeChoice, since the dropdown
 * finds its labels by themeTexts[value]. In shadeValue, saturation must stay before brightness in
 * each language: the accent picker reads the numbers back from the translated text by position,
 * and with the order reversed it would swap them on each pass and not settle.
 */
export const themeTexts = defineTexts({
  colorScheme: { id: 'displaySettings.colorScheme', de: 'Farbschema', en: 'Color scheme' },
  light: { id: 'displaySettings.colorScheme.light', de: 'Hell', en: 'Light' },
  dark: { id: 'displaySettings.colorScheme.dark', de: 'Dunkel', en: 'Dark' },
  system: { id: 'displaySettings.colorScheme.system', de: 'System', en: 'System' },
  chooseAccent: { id: 'displaySettings.accent.choose', de: 'Wähle deine Akzentfarbe', en: 'Choose your accent color' },
  accent: { id: 'displaySettings.accent', de: 'Akzentfarbe', en: 'Accent color' },
  hue: { id: 'displaySettings.accent.hue', de: 'Farbton', en: 'Hue' },
  shade: { id: 'displaySettings.accent.shade', de: 'Sättigung und Helligkeit', en: 'Saturation and brightness' },
  shadeValue: {
    id: 'displaySettings.accent.shadeValue',
    de: 'Sättigung {saturation} %, Helligkeit {brightness} %',
    en: 'Saturation {saturation}%, brightness {brightness}%',
  },
  purple: { id: 'displaySettings.accent.purple', de: 'Lila', en: 'Purple' },
  blue: { id: 'displaySettings.accent.blue', de: 'Blau', en: 'Blue' },
  turquoise: { id: 'displaySettings.accent.turquoise', de: 'Türkis', en: 'Turquoise' },
  orange: { id: 'displaySettings.accent.orange', de: 'Orange', en: 'Orange' },
  red: { id: 'displaySettings.accent.red', de: 'Rot', en: 'Red' },
  green: { id: 'displaySettings.accent.green', de: 'Grün', en: 'Green' },
});
