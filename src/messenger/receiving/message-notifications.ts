/*
 * Turns incoming private messages into one notification card per conversation. The notify method
 * derives the text, stores it in activeNotifications and opens a card, either in the notification
 * bar or through the native web view. While that entry exists, further messages extend it and open
 * no second card. Entries and cards share the conversation id as their key and are removed
 * together in forget, whether the card was hidden, failed to render or was closed because its
 * conversation had been read.
 */
import { action, observable } from 'mobx';
import { createElement } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { Environment } from '#core/environment/environment.ts';
import { currentPress } from '#core/environment/press.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { ProfilePictureSize, profilePictureUrl } from '#shared/nick-picture.ts';
import type { NativeWebViewService } from '#shell/native/native-web-view-service.ts';
import type { NotificationBarService } from '#shell/notifications/notification-bar-service.ts';
import { $NativeWebViewService, $NotificationBarService } from '#shell/service-ids.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import { isConversationUnread } from '../cache/is-conversation-unread.ts';
import type { Message } from '../cache/records.ts';
import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import type { MessengerMiniChatService } from '../mini-chat/messenger-mini-chat-service.ts';
import { $ConversationStore, $MessengerMiniChatService, $MessengerNavigationService } from '../service-ids.ts';
import { MessengerNotification } from './messenger-notification.tsx';

/** The content of a notification card. New messages are added while it is shown. */
export interface ConversationNotification {
  readonly conversationId: string;
  /** Oldest first. */
  readonly messages: readonly FormattedText[];
  /**
   * Comes from the message that opened the card. Later messages add only their text, so the sender
   * stays the same for as long as the entry exists.
   */
  readonly senderId: string;
  readonly senderNick: string;
}

/**
 * The one thing that both ways of showing a notification have in common, so close needn't know
 * which of them was used.
 */
interface Card {
  close(): void;
}

/**
 * The sentences have no subject, because the sender's nick is shown above them as the title or in
 * bold.
 */
const texts = defineTexts({
  forwarded: {
    id: 'notification.messenger.message.forwarded',
    de: 'hat dir eine Nachricht weitergeleitet',
    en: 'forwarded a message to you',
  },
  image: { id: 'notification.messenger.message.image', de: 'hat dir ein Bild gesendet', en: 'sent you a photo' },
  snap: { id: 'notification.messenger.message.snap', de: 'hat dir einen Augenblick gesendet', en: 'sent you a snap' },
});

/** Texts for messages that have no text of their own. */
const sentences: Partial<Record<Message['content']['__typename'], MessageDescriptor>> = {
  ConversationForwardedMessageContent: texts.forwarded,
  ConversationImageMessageContent: texts.image,
  ConversationSnapMessageContent: texts.snap,
};

/**
 * Returns the text of a new message, or a sentence that describes it. Undefined for notices that need no notification.
 */
export function describeMessage(i18n: I18n, content: Message['content']): FormattedText | undefined {
  // Only these two types bring their own text. Any other type is looked up in sentences, and a
  // type without an entry there gives undefined, on which notify shows nothing.
  switch (content.__typename) {
    case 'ConversationTextMessageContent':
    case 'ConversationQuotedMessageContent':
      return FormattedText.read(content.formattedText);
    default: {
      const sentence = sentences[content.__typename];
      // Wrapped as formatted text so that callers handle one type. A snap, for example, becomes
      // the formatted sentence "sent you a snap" in English.
      return sentence && FormattedText.fromJson({ text: { text: i18n.format(sentence) } });
    }
  }
}

/** Shows notifications about private messages while their conversation isn't open. */
export class MessageNotifications {
  static readonly inject = [
    $NotificationBarService,
    $NativeWebViewService,
    $AuthenticatedClientService,
    $MessengerMiniChatService,
    $MessengerNavigationService,
    $I18n,
    $Environment,
    $ConversationStore,
  ] as const;

  readonly dispose = Disposable.fn();

  /**
   * Because of deep: false, MobX tracks which entry belongs to a key, but not changes inside the
   * entry. An entry therefore has to be replaced to update the card.
   */
  readonly activeNotifications = observable.map<string, ConversationNotification>([], { deep: false });

  /** The shown and waiting cards, by conversation. */
  private readonly cards = new Map<string, Card>();

  constructor(
    private readonly notifications: NotificationBarService,
    private readonly nativeWebViews: NativeWebViewService,
    private readonly connection: AuthenticatedClientService,
    private readonly miniChat: MessengerMiniChatService,
    private readonly navigation: MessengerNavigationService,
    private readonly i18n: I18n,
    private readonly environment: Environment,
    store: ConversationStore,
  ) {
    // A conversation that the store doesn't know counts as not read, so its card stays until a
    // read state is available.
    const isRead = (id: string) => {
      const readState = store.conversationOf(id)?.readState;
      return readState !== undefined && !isConversationUnread(readState);
    };
    this.dispose.track(
      watchValue(
        { name: 'Close the notifications of conversations that were read' },
        () => [...this.activeNotifications.keys()].filter(isRead),
        ids => {
          // The ids are an array of their own, so close can remove entries from the observed map
          // during this loop.
          for (const id of ids) this.close(id);
        },
      ),
    );
  }

  /**
   * Shows a notification, or adds the message to the one already shown. Does nothing for notices from the service, and
   * in the list next to the desktop edition's chat, which shows new messages itself.
   */
  notify(conversationId: string, { content, sender }: Message): void {
    const text = describeMessage(this.i18n, content);
    if (!text || this.environment.isOspraSidebarOverview) return;
    // The map decides whether a card exists. If its messages are [a] and b arrives, they become
    // [a, b] and the method ends here.
    if (this.activeNotifications.has(conversationId)) {
      this.pushMessageToExistingNotification(conversationId, text);
      return;
    }
    this.addNotification(conversationId, text, sender.id, sender.nick);
    // Registered with an empty close before anything is shown, because onHidden needs this object
    // to identify its card. It also lets forget find the card if onHidden runs before the real
    // close has been assigned.
    const card: Card = { close() {} };
    this.cards.set(conversationId, card);
    const onHidden = () => this.forget(conversationId, card);
    if (this.nativeWebViews.isEnabled) {
      const rendering = this.showNatively(conversationId, text, sender, onHidden);
      // The native side hands over its closing function through a promise. A card closed before
      // that is resolved disappears as soon as the function is there.
      card.close = () => rendering.then(close => close());
    } else {
      card.close = this.show(conversationId, sender, onHidden).close;
    }
  }

  @action addNotification(conversationId: string, text: FormattedText, senderId: string, senderNick: string): void {
    this.activeNotifications.set(conversationId, { conversationId, messages: [text], senderId, senderNick });
  }

  @action pushMessageToExistingNotification(conversationId: string, text: FormattedText): void {
    const known = this.activeNotifications.get(conversationId);
    // Builds a new entry and a new array, since pushing into the old array would not reach the
    // observers. Without a known entry, the text is dropped.
    if (known) this.activeNotifications.set(conversationId, { ...known, messages: [...known.messages, text] });
  }

  /** Does nothing if the conversation already has a new card. */
  @action('Forget a notification') private forget(conversationId: string, card: Card): void {
    // Example: card A is closed, a new message registers card B, and only then does A report that
    // it is hidden. The map now holds B, so B and its messages stay.
    if (this.cards.get(conversationId) !== card) return;
    this.cards.delete(conversationId);
    this.activeNotifications.delete(conversationId);
  }

  private close(conversationId: string): void {
    const card = this.cards.get(conversationId);
    if (!card) return;
    // Forgetting comes first, so the conversation is free for a new card even while a native one
    // is still closing. If closing calls onHidden, that call finds nothing left to remove.
    this.forget(conversationId, card);
    card.close();
  }

  private show(conversationId: string, sender: Message['sender'], onHidden: () => void): Card {
    return this.notifications.showNotification({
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
      onHidden,
    });
  }

  private showNatively(
    conversationId: string,
    text: FormattedText,
    sender: Message['sender'],
    onHidden: () => void,
  ): Promise<() => void> {
    const base = this.connection.state?.endpoint.urls.profilePic ?? '';
    // A rendering error is handled like a hidden card: the entry is removed, so the next message
    // tries a new card instead of being added to one that nobody sees.
    return this.nativeWebViews.renderNotification({
      title: sender.nick,
      body: FormattedText.asText(text, false),
      iconUrl: profilePictureUrl(sender.nick, base, true, ProfilePictureSize.mediumSquare),
      onPress: () => this.handleNotificationClick(conversationId, sender),
      onHidden,
      onError: onHidden,
    });
  }

  private async handleNotificationClick(conversationId: string, sender: Message['sender']): Promise<void> {
    // Has to be read before the await, while the press is still being handled. The navigation is
    // then given to this press as its answer, although the check for the mini chat takes time.
    const press = currentPress();
    const fitsMiniChat = await this.miniChat.canConversationBeOpenedInMiniChat(sender);
    press.answer(() => {
      if (fitsMiniChat) this.miniChat.openConversation(conversationId);
      // No focus on touch devices, because the on-screen keyboard would cover the new message.
      else this.navigation.openConversation(conversationId, !isCoarsePointer());
    });
  }
}
