import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { CurrentUserMurvelDisplay } from './current-user-murvel-display.tsx';
import { murvelDisplayTexts } from './murvel-display-texts.ts';

/** Lends the balance to the other features. */
export class MurvelDisplayComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly CurrentUserMurvelDisplay = CurrentUserMurvelDisplay;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(murvelDisplayTexts);
  }
}
