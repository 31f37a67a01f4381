import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { preloadLater } from '#shell/app-loading/preload-later.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type {
  ConversationMessageContentProps,
  DashboardMessengerListElementProps,
  MiniChatTriggerProps,
} from './service-ids.ts';

/** Provides the messenger's screens to other features. */
export class MessengerComponents {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  readonly Messenger = createLateComponent(
    () => import('./screens/messenger-view.tsx').then(({ MessengerView }) => MessengerView),
    ScreenPlaceholder,
  );
  readonly ConversationMessageContent = createLateComponent<ConversationMessageContentProps>(() =>
    import('./content/conversation-message-content.tsx').then(module => module.ConversationMessageContent),
  );
  readonly DashboardMessengerListElement = createLateComponent<DashboardMessengerListElementProps>(() =>
    import('./screens/dashboard-messenger-list-element.tsx').then(module => module.DashboardMessengerListElement),
  );
  readonly MiniChatTrigger = createLateComponent<MiniChatTriggerProps>(() =>
    import('./mini-chat/mini-chat-trigger.tsx').then(module => module.MiniChatTrigger),
  );

  constructor(connection: AuthenticatedClientService) {
    preloadLater(connection, this.Messenger);
    // The channel shows private messages as well. Without their content, a bubble would appear empty and then grow.
    preloadLater(connection, this.ConversationMessageContent);
  }
}
