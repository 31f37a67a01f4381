/*
 * Defines the German and English wordings for the labs section of the channel settings. The
 * component there formats `purpose`, `feedback` and `wayOut` as paragraphs above its switch, and
 * uses the other two as the caption of the switch and its additional information.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';

/**
 * The component refers to a text by its key. The `id` is separate and doesn't have to match:
 * `nativeWebViewsInfo` has the id of `nativeWebViews` with `.additionalInfo` added.
 */
export const labsTexts = defineTexts({
  purpose: {
    id: 'settings.channelSettings.labs.purpose',
    de: 'Mit den experimentellen Funktionen hast du die Möglichkeit, neue Features vorab zu testen. Diese befindent sich in einem (frühen) Entwicklungsstadium und können daher Fehler enthalten und ohne Ankündigung geändert oder entfernt werden.',
    en: 'Experimental features let you try out what is new before everybody else. They are at an (early) stage of development, so they may contain errors and may be changed or removed without notice.',
  },
  feedback: {
    id: 'settings.channelSettings.labs.feedback',
    de: 'Mit deinem Feedback hilfst du uns, die Funktionen zu verbessern und zu entscheiden, ob diese offiziell veröffentlicht werden.',
    en: 'Your feedback helps us to improve them and to decide whether they will be released officially.',
  },
  wayOut: {
    id: 'settings.channelSettings.labs.wayOut',
    de: 'Du kannst die experimentellen Funktionen jederzeit deaktivieren.',
    en: 'You can switch experimental features off at any time.',
  },
  nativeWebViews: {
    id: 'settings.channelSettings.labs.nativeWebViews',
    de: 'Experimentelle native Webviews (iOS)',
    en: 'Experimental native web views (iOS)',
  },
  nativeWebViewsInfo: {
    id: 'settings.channelSettings.labs.nativeWebViews.additionalInfo',
    de: 'Spiele und Apps im Channel werden mit dieser Funktion in einem separaten Webview geöffnet. Dies verbessert die Performance.',
    en: 'Games and apps in channels open in a separate web view. This improves performance.',
  },
});
