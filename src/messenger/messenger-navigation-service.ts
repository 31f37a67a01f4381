import { Disposable } from '#core/foundation/disposable.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $DeepLinkingService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { messengerViewId } from './service-ids.ts';

/** Opens conversations, for other features and by link. */
export class MessengerNavigationService {
  static readonly inject = [$ViewService, $DeepLinkingService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly views: ViewService,
    deepLinks: DeepLinkingService,
  ) {
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, conversationId) => {
        if (type === 'Conversation') this.openConversation(conversationId);
      }),
    );
  }

  openConversation(conversationId: string, _autoFocus = false): void {
    this.views.openViewAsOverlay(messengerViewId.with(state => state.withConversation({ conversationId })));
  }

  /** The service has a conversation for every two members. */
  openConversationByUserId(_userId: string, _autoFocus = false): void {
    this.views.openViewAsOverlay(messengerViewId);
  }

  openConversationByNick(_nick: string): void {
    this.views.openViewAsOverlay(messengerViewId);
  }
}
