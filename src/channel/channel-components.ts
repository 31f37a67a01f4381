import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { channelTexts } from './channel-texts.ts';
import { ChannelView } from './channel-view.tsx';

/** Lends the channel's screens to the other features. */
export class ChannelComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ChannelView;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(channelTexts);
  }
}
