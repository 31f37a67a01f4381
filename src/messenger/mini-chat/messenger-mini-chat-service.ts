import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import { $MessengerNavigationService } from '../service-ids.ts';

/** Opens conversations in a small layer over the present screen. */
export class MessengerMiniChatService {
  static readonly inject = [$MessengerNavigationService] as const;

  /** Observable. */
  get isOverlayVisible(): boolean {
    return false;
  }

  /** Observable. The conversation that the member sees there, and nothing while the mini chat can't be seen. */
  get activeConversationId(): string | undefined {
    return undefined;
  }

  constructor(private readonly navigation: MessengerNavigationService) {}

  canConversationBeOpenedInMiniChat(_partner: { readonly id: string; readonly nick: string }): boolean {
    return false;
  }

  openConversation(conversationId: string): void {
    this.navigation.openConversation(conversationId);
  }

  openConversationByUserId(userId: string): void {
    this.navigation.openConversationByUserId(userId);
  }
}
