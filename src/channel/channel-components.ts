import type { ComponentType } from 'react';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { channelTexts } from './channel-texts.ts';
import { ChannelView } from './channel-view.tsx';
import type { BotHistoryProps } from './service-ids.ts';

/** Lends the channel's screens to the other features. */
export class ChannelComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly MainView = ChannelView;
  readonly BotHistory: ComponentType<BotHistoryProps> = drawsNothing;
  /** Shows the member what their choice of look makes of the messages. */
  readonly LayoutPreview: ComponentType = drawsNothing;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(channelTexts);
  }
}
