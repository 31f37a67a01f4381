/*
 * Reacts to each new message that the messenger announces. Messages from others end the typing
 * indicator, play a sound and may show a notification. After that, every message, including the
 * member's own, goes to the read system, which updates the unread state.
 */
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { $SoundService } from '#shell/service-ids.ts';
import type { SoundService } from '#shell/sounds/sound-service.ts';
import type { MessengerService, NewPrivateMessage } from '../messenger-service.ts';
import {
  $MessageNotifications,
  $MessengerConversationService,
  $MessengerService,
  $ReadSystemService,
} from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';
import type { MessageNotifications } from './message-notifications.ts';
import type { ReadSystemService } from './read-system-service.ts';

type ClientSettingsService = ServiceOf<typeof $ClientSettingsService>;

/**
 * Handles new messages after the store has added them: plays the sound, shows the notification and updates the unread
 * state.
 */
export class NewMessageService {
  static readonly inject = [
    $MessengerService,
    $MessengerConversationService,
    $UserService,
    $ReadSystemService,
    $MessageNotifications,
    $ClientSettingsService,
    $SoundService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    messenger: MessengerService,
    private readonly conversations: MessengerConversationService,
    private readonly users: UserService,
    private readonly reads: ReadSystemService,
    private readonly notifications: MessageNotifications,
    private readonly settings: ClientSettingsService,
    private readonly sounds: SoundService,
  ) {
    this.dispose.track(messenger.onNewMessage.sub(event => this.handleNewMessageEvent(event)));
  }

  private handleNewMessageEvent(event: NewPrivateMessage): void {
    const { conversation, conversationMessage: message } = event;
    // Own messages make no sound and show no card, but they still reach handleNewMessage below,
    // since writing in a conversation can also mark it as read.
    if (!this.users.isCurrentUser(message.sender.id)) {
      this.conversations.getOrCreateClientConversationState(conversation.id).clearOtherParticipantTyping();
      this.sounds.playSound('NewMessageReceived');
      // The setting and the visible conversation affect only the card; the sound has already been
      // played in either case.
      if (this.settings.inappMessengerNotificationEnabled && !this.reads.isShown(conversation.id)) {
        this.notifications.notify(conversation.id, message);
      }
    }
    // Not awaited, so the event handler returns immediately. The catch is needed because a
    // rejection would otherwise go unhandled.
    this.reads.handleNewMessage(event).catch(error => reportFailure('A new message could not be counted', error));
  }
}
