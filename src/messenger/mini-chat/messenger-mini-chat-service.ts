import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import { $MessengerNavigationService } from '../service-ids.ts';

/** Opens conversations in a small layer over the present screen. */
export class MessengerMiniChatService {
  static readonly inject = [$MessengerNavigationService] as const;

  /** Observable. */
  get isOverlayVisible(): boolean {
    return false;
  }

  constructor(private readonly navigation: MessengerNavigationService) {}

  openConversation(conversationId: string): void {
    this.navigation.openConversation(conversationId);
  }

  openConversationByUserId(userId: string): void {
    this.navigation.openConversationByUserId(userId);
  }
}
