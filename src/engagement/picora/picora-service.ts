import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { picoraTexts } from './picora-texts.ts';
import { PicoraView } from './picora-view.tsx';

/** Lends the game's screens. */
export class PicoraService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly PicoraView = PicoraView;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(picoraTexts);
  }
}
