import { useService } from '#core/container/container-context.ts';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $I18n, $MessageFormatProvider } from '#core/service-ids.ts';

const de = {
  'aria-label.back': 'Zurück',
  'aria-label.clear': 'Eingabe löschen',
  'aria-label.close': 'Schließen',
  'aria-label.hide-password': 'Passwort verbergen',
  'aria-label.loading': 'Wird geladen',
  'aria-label.menu': 'Menü',
  'aria-label.next': 'Weiter',
  'aria-label.send': 'Senden',
  'aria-label.show-password': 'Passwort anzeigen',
};
const texts = createFormatProvider({
  de,
  en: {
    'aria-label.back': 'Back',
    'aria-label.clear': 'Clear the field',
    'aria-label.close': 'Close',
    'aria-label.hide-password': 'Hide the password',
    'aria-label.loading': 'Loading',
    'aria-label.menu': 'Menu',
    'aria-label.next': 'Next',
    'aria-label.send': 'Send',
    'aria-label.show-password': 'Show the password',
  },
});

type Label = keyof typeof de extends `aria-label.${infer Name}` ? Name : never;

/** What a screen reader says for a drawing of the library, in the member's language. */
export function useAriaLabel(label: Label): string {
  useService($MessageFormatProvider).registerFormatProvider(texts);
  return useService($I18n).format(declareMessage({ id: `aria-label.${label}` }));
}
