import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { loadingScreenFormats } from './loading-screen-texts.ts';

/** The loading screen comes before any feature, so its texts are there from the start. */
export class LoadingScreenService {
  static readonly inject = [$MessageFormatProvider] as const;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(loadingScreenFormats);
  }
}
