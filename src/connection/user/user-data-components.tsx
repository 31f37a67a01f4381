import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { userDataTexts } from './user-data-texts.ts';
import { UserOnlineStatusBadge } from './user-online-status-badge.tsx';
import { UserOnlineStatusWithChannel, useUserOnlineStatusWithChannel } from './user-online-status-with-channel.tsx';

/** What other features show of a member's presence. */
export class UserDataComponents {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly UserOnlineStatusBadge = UserOnlineStatusBadge;
  readonly UserOnlineStatusWithChannel = UserOnlineStatusWithChannel;
  readonly useUserOnlineStatusWithChannel = useUserOnlineStatusWithChannel;

  constructor(formats: MessageFormatProvider) {
    formats.registerFormatProvider(userDataTexts);
  }
}
