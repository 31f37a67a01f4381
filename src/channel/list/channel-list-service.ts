import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { channelListTexts } from './channel-list-texts.ts';
import { ChannelListView } from './channel-list-view.tsx';

/** Lends the list of channels to the other features. */
export class ChannelListService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ChannelListView;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(channelListTexts);
  }
}
