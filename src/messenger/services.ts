/*
 * Binds the ids of the messenger's services to their classes in the logged-in scope of the
 * container. Components and other services then ask for an id, such as $SnapService, and don't
 * have to import the class behind it. MessageNotifications and SendMessageService are bound with
 * toSingleton, the rest with toSingletonAutostart.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ConversationStore } from './cache/conversation-store.ts';
import { OspraMessengerInitService } from './desktop/ospra-messenger-init-service.ts';
import { MessengerListService } from './lists/messenger-list-service.ts';
import { MessengerComponents } from './messenger-components.ts';
import { MessengerNavigationService } from './messenger-navigation-service.ts';
import { MessengerService } from './messenger-service.ts';
import { MessengerMiniChatService } from './mini-chat/messenger-mini-chat-service.ts';
import { MessengerImageService } from './pictures/messenger-image-service.ts';
import { MessageNotifications } from './receiving/message-notifications.ts';
import { MessengerOverviewService } from './receiving/messenger-overview-service.ts';
import { NewMessageService } from './receiving/new-message-service.ts';
import { ReadSystemService } from './receiving/read-system-service.ts';
import { SendMessageService } from './sending/send-message-service.ts';
import { messengerServices } from './service-ids.ts';
import { SnapService } from './snaps/snap-service.ts';
import { StarMessageService } from './starred/star-message-service.ts';
import { ConversationDrafts } from './state/conversation-drafts.ts';
import { MessengerConversationService } from './state/messenger-conversation-service.ts';

/**
 * Takes nothing but loggedInScope from the container, so no binding made here can land in another
 * scope. This matters for classes that keep a member's data in fields: SnapService holds opened
 * snaps and StarMessageService holds the starred list, and neither has a method that empties them
 * for the next member.
 */
export function registerServices({ loggedInScope }: Mv3Container): void {
  // The choice between the two kinds of binding counts for services that work from their
  // constructor. StarMessageService subscribes to star changes there, so it misses those that
  // arrive before it is created, and SnapService removes expired snaps from the storage there.
  bindServiceIds(messengerServices, {
    $ConversationStore: loggedInScope.toSingletonAutostart(ConversationStore),
    $MessengerConversationService: loggedInScope.toSingletonAutostart(MessengerConversationService),
    $MessengerService: loggedInScope.toSingletonAutostart(MessengerService),
    $MessengerNavigationService: loggedInScope.toSingletonAutostart(MessengerNavigationService),
    $MessengerComponents: loggedInScope.toSingletonAutostart(MessengerComponents),
    $MessengerListService: loggedInScope.toSingletonAutostart(MessengerListService),
    $MessengerMiniChatService: loggedInScope.toSingletonAutostart(MessengerMiniChatService),
    $MessengerOverviewService: loggedInScope.toSingletonAutostart(MessengerOverviewService),
    $ReadSystemService: loggedInScope.toSingletonAutostart(ReadSystemService),
    $StarMessageService: loggedInScope.toSingletonAutostart(StarMessageService),
    $MessageNotifications: loggedInScope.toSingleton(MessageNotifications),
    $NewMessageService: loggedInScope.toSingletonAutostart(NewMessageService),
    $MessengerImageService: loggedInScope.toSingletonAutostart(MessengerImageService),
    $ConversationDrafts: loggedInScope.toSingletonAutostart(ConversationDrafts),
    $SnapService: loggedInScope.toSingletonAutostart(SnapService),
    $OspraMessengerInitService: loggedInScope.toSingletonAutostart(OspraMessengerInitService),
    $SendMessageService: loggedInScope.toSingleton(SendMessageService),
  });
}
