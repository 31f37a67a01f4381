import { action, observable } from 'mobx';
import { createElement } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { currentPress } from '#core/environment/press.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $I18n } from '#core/service-ids.ts';
import { ProfilePictureSize, profilePictureUrl } from '#shared/nick-picture.ts';
import type { NativeWebViewService } from '#shell/native/native-web-view-service.ts';
import type { NotificationBarService } from '#shell/notifications/notification-bar-service.ts';
import { $NativeWebViewService, $NotificationBarService } from '#shell/service-ids.ts';
import type { Message } from '../cache/records.ts';
import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import type { MessengerMiniChatService } from '../mini-chat/messenger-mini-chat-service.ts';
import { $MessengerMiniChatService, $MessengerNavigationService } from '../service-ids.ts';
import { MessengerNotification } from './messenger-notification.tsx';

/** What a card tells of one conversation. It grows for as long as it is shown. */
export interface ConversationNotification {
  readonly conversationId: string;
  /** The oldest first. */
  readonly messages: readonly FormattedText[];
  readonly senderId: string;
  readonly senderNick: string;
}

const texts = defineTexts({
  forwarded: {
    id: 'notification.messenger.message.forwarded',
    de: 'hat dir eine Nachricht weitergeleitet',
    en: 'forwarded a message to you',
  },
  image: { id: 'notification.messenger.message.image', de: 'hat dir ein Bild gesendet', en: 'sent you a photo' },
  snap: { id: 'notification.messenger.message.snap', de: 'hat dir einen Augenblick gesendet', en: 'sent you a snap' },
});

/** What stands below the nick when a message has no words. */
const sentences: Partial<Record<Message['content']['__typename'], MessageDescriptor>> = {
  ConversationForwardedMessageContent: texts.forwarded,
  ConversationImageMessageContent: texts.image,
  ConversationSnapMessageContent: texts.snap,
};

/** Tells of private messages while the member is elsewhere. */
export class MessageNotifications {
  static readonly inject = [
    $NotificationBarService,
    $NativeWebViewService,
    $AuthenticatedClientService,
    $MessengerMiniChatService,
    $MessengerNavigationService,
    $I18n,
  ] as const;

  readonly activeNotifications = observable.map<string, ConversationNotification>([], { deep: false });

  constructor(
    private readonly notifications: NotificationBarService,
    private readonly nativeWebViews: NativeWebViewService,
    private readonly connection: AuthenticatedClientService,
    private readonly miniChat: MessengerMiniChatService,
    private readonly navigation: MessengerNavigationService,
    private readonly i18n: I18n,
  ) {}

  /** Further messages grow the card that is shown. Notices of the service need none. */
  notify(conversationId: string, { content, sender }: Message): void {
    const text = this.getText(content);
    if (!text) return;
    if (this.activeNotifications.has(conversationId)) {
      this.pushMessageToExistingNotification(conversationId, text);
      return;
    }
    this.addNotification(conversationId, text, sender.id, sender.nick);
    if (this.nativeWebViews.isEnabled) this.showNatively(conversationId, text, sender);
    else this.show(conversationId, sender);
  }

  @action addNotification(conversationId: string, text: FormattedText, senderId: string, senderNick: string): void {
    this.activeNotifications.set(conversationId, { conversationId, messages: [text], senderId, senderNick });
  }

  @action pushMessageToExistingNotification(conversationId: string, text: FormattedText): void {
    const known = this.activeNotifications.get(conversationId);
    if (known) this.activeNotifications.set(conversationId, { ...known, messages: [...known.messages, text] });
  }

  @action('Forget a notification') private forget(conversationId: string): void {
    this.activeNotifications.delete(conversationId);
  }

  private getText(content: Message['content']): FormattedText | undefined {
    switch (content.__typename) {
      case 'ConversationTextMessageContent':
      case 'ConversationQuotedMessageContent':
        return FormattedText.read(content.formattedText);
      default: {
        const sentence = sentences[content.__typename];
        return sentence && FormattedText.fromJson({ text: { text: this.i18n.format(sentence) } });
      }
    }
  }

  private show(conversationId: string, sender: Message['sender']): void {
    this.notifications.showNotification({
      renderContent: close =>
        createElement(MessengerNotification, {
          conversationId,
          userId: sender.id,
          username: sender.nick,
          activeNotifications: this.activeNotifications,
          onClick: () => {
            close();
            this.handleNotificationClick(conversationId, sender);
          },
        }),
      onHidden: () => this.forget(conversationId),
    });
  }

  private showNatively(conversationId: string, text: FormattedText, sender: Message['sender']): void {
    const base = this.connection.state?.endpoint.urls.profilePic ?? '';
    const forget = () => this.forget(conversationId);
    this.nativeWebViews.renderNotification({
      title: sender.nick,
      body: FormattedText.asText(text, false),
      iconUrl: profilePictureUrl(sender.nick, base, true, ProfilePictureSize.mediumSquare),
      onPress: () => this.handleNotificationClick(conversationId, sender),
      onHidden: forget,
      onError: forget,
    });
  }

  private async handleNotificationClick(conversationId: string, sender: Message['sender']): Promise<void> {
    const press = currentPress();
    const fitsMiniChat = await this.miniChat.canConversationBeOpenedInMiniChat(sender);
    press.answer(() => {
      if (fitsMiniChat) this.miniChat.openConversation(conversationId);
      // On a phone the keyboard would cover what has just come.
      else this.navigation.openConversation(conversationId, !isCoarsePointer());
    });
  }
}
