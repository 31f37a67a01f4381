import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { messengerTexts } from './messenger-texts.ts';
import { MessengerView } from './messenger-view.tsx';

/** Lends the messenger's screens to the other features. */
export class MessengerComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly Messenger = MessengerView;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(messengerTexts);
  }
}
