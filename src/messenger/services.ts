import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ConversationStore } from './cache/conversation-store.ts';
import { MessengerListService } from './lists/messenger-list-service.ts';
import { MessengerComponents } from './messenger-components.ts';
import { MessengerNavigationService } from './messenger-navigation-service.ts';
import { MessengerService } from './messenger-service.ts';
import { MessengerMiniChatService } from './mini-chat/messenger-mini-chat-service.ts';
import { SendMessageService } from './sending/send-message-service.ts';
import {
  $ConversationStore,
  $MessengerComponents,
  $MessengerConversationService,
  $MessengerListService,
  $MessengerMiniChatService,
  $MessengerNavigationService,
  $MessengerService,
  $SendMessageService,
} from './service-ids.ts';
import { MessengerConversationService } from './state/messenger-conversation-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    {
      $ConversationStore,
      $MessengerConversationService,
      $MessengerService,
      $MessengerNavigationService,
      $MessengerComponents,
      $MessengerListService,
      $MessengerMiniChatService,
      $SendMessageService,
    },
    {
      $ConversationStore: loggedInScope.toSingletonAutostart(ConversationStore),
      $MessengerConversationService: loggedInScope.toSingletonAutostart(MessengerConversationService),
      $MessengerService: loggedInScope.toSingletonAutostart(MessengerService),
      $MessengerNavigationService: loggedInScope.toSingletonAutostart(MessengerNavigationService),
      $MessengerComponents: loggedInScope.toSingletonAutostart(MessengerComponents),
      $MessengerListService: loggedInScope.toSingletonAutostart(MessengerListService),
      $MessengerMiniChatService: loggedInScope.toSingleton(MessengerMiniChatService),
      $SendMessageService: loggedInScope.toSingleton(SendMessageService),
    },
  );
}
