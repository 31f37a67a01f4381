import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';

const texts = defineTexts({
  back: { id: 'aria-label.back', de: 'Zurück', en: 'Back' },
  'back-to-view': {
    id: 'aria-label.back-to-view',
    de: 'Zurück zur vorherigen Ansicht.',
    en: 'Back to the previous view.',
  },
  clear: { id: 'aria-label.clear', de: 'Eingabe löschen', en: 'Clear the field' },
  close: { id: 'aria-label.close', de: 'Schließen', en: 'Close' },
  'close-view': { id: 'aria-label.close-view', de: 'Ansicht schließen', en: 'Close the view' },
  'hide-password': { id: 'aria-label.hide-password', de: 'Passwort verbergen', en: 'Hide the password' },
  keyboard: { id: 'aria-label.keyboard', de: 'Tastatur', en: 'Keyboard' },
  loading: { id: 'aria-label.loading', de: 'Wird geladen', en: 'Loading' },
  menu: { id: 'aria-label.menu', de: 'Menü', en: 'Menu' },
  next: { id: 'aria-label.next', de: 'Weiter', en: 'Next' },
  send: { id: 'aria-label.send', de: 'Senden', en: 'Send' },
  smileys: { id: 'aria-label.smileys', de: 'Smileys', en: 'Smileys' },
  'show-password': { id: 'aria-label.show-password', de: 'Passwort anzeigen', en: 'Show the password' },
});

/** Returns the accessible name of one of the library's icons, in the member's language. */
export const useAriaLabel = (label: keyof typeof texts): string => useService($I18n).format(texts[label]);
