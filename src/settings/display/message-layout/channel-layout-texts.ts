/*
 * Holds the German and English wording for the channel layout page. Two entries are ICU messages
 * that turn the key of a render mode or a font size into its label.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The branches have to match the keys of the render modes and font sizes. A key without a branch
 * is shown as "Unnamed", so a new mode or size needs one in both languages.
 */
export const channelLayoutTexts = defineTexts({
  backgroundImage: {
    id: 'channelSettings.backgroundImage.title',
    de: 'Hintergrundbild anzeigen',
    en: 'Show background image',
  },
  renderMode: { id: 'channelSettings.displaySettings.title', de: 'Darstellung', en: 'Layout Settings' },
  fontSizeName: {
    id: 'channelSettings.fontSize',
    de: '{fontSize, select, smallest {Am kleinsten} small {Kleiner} normal {Normal} large {Größer} largest {Am größten} other {Unbenannt}}',
    en: '{fontSize, select, smallest {Smallest} small {Small} normal {Normal} large {Larger} largest {Largest} other {Unnamed}}',
  },
  fontSize: { id: 'channelSettings.fontSize.title', de: 'Textgröße', en: 'Font size' },
  preview: {
    id: 'channelSettings.layoutSettings.listGroupTitle',
    de: 'Nachrichten (Vorschau)',
    en: 'Messages (Preview)',
  },
  readability: { id: 'channelSettings.readabilitySettings.listGroupTitle', de: 'Lesbarkeit', en: 'Readability' },
  renderModeName: {
    id: 'channelSettings.renderMode',
    de: '{mode, select, modern {Mit Sprechblasen} modernWithoutBubbles {Ohne Sprechblasen} condensed {Minimalistisch} other {Unbenannt}}',
    en: '{mode, select, modern {With Bubbles} modernWithoutBubbles {Without Bubbles} condensed {Condensed} other {Unnamed}}',
  },
});
