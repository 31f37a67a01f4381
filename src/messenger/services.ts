import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { MessengerComponents } from './messenger-components.ts';
import { MessengerListService } from './messenger-list-service.ts';
import { MessengerNavigationService } from './messenger-navigation-service.ts';
import { MessengerService } from './messenger-service.ts';
import { MessengerMiniChatService } from './mini-chat/messenger-mini-chat-service.ts';
import { SendMessageService } from './sending/send-message-service.ts';
import {
  $MessengerComponents,
  $MessengerListService,
  $MessengerMiniChatService,
  $MessengerNavigationService,
  $MessengerService,
  $SendMessageService,
} from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    {
      $MessengerService,
      $MessengerNavigationService,
      $MessengerComponents,
      $MessengerListService,
      $MessengerMiniChatService,
      $SendMessageService,
    },
    {
      $MessengerMiniChatService: loggedInScope.toSingleton(MessengerMiniChatService),
      $SendMessageService: loggedInScope.toSingleton(SendMessageService),
      $MessengerService: loggedInScope.toSingletonAutostart(MessengerService),
      $MessengerNavigationService: loggedInScope.toSingletonAutostart(MessengerNavigationService),
      $MessengerComponents: loggedInScope.toSingletonAutostart(MessengerComponents),
      $MessengerListService: loggedInScope.toSingletonAutostart(MessengerListService),
    },
  );
}
