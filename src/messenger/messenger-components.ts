import type { ComponentType } from 'react';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { messengerTexts } from './messenger-texts.ts';
import { MessengerView } from './messenger-view.tsx';
import type {
  ConversationMessageContentProps,
  DashboardMessengerListElementProps,
  MiniChatTriggerProps,
} from './service-ids.ts';

/** Lends the messenger's screens to the other features. */
export class MessengerComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly Messenger = MessengerView;
  readonly ConversationMessageContent: ComponentType<ConversationMessageContentProps> = drawsNothing;
  readonly DashboardMessengerListElement: ComponentType<DashboardMessengerListElementProps> = drawsNothing;
  readonly MiniChatTrigger: ComponentType<MiniChatTriggerProps> = drawsNothing;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(messengerTexts);
  }
}
