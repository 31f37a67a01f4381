import { watchTruthyOnce } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { AppLoadingService } from '#shell/app-loading/app-loading-service.ts';
import { $AppLoadingService } from '#shell/service-ids.ts';
import type {
  ConversationMessageContentProps,
  DashboardMessengerListElementProps,
  MiniChatTriggerProps,
} from './service-ids.ts';

const LONGEST_IDLE_WAIT_MS = 10_000;

/** Lends the messenger's screens to the other features. */
export class MessengerComponents {
  static readonly inject = [$AppLoadingService] as const;

  readonly dispose = Disposable.fn();

  readonly Messenger = createLateComponent(
    () => import('./screens/messenger-view.tsx').then(({ MessengerView }) => MessengerView),
    drawsNothing,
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

  constructor(appLoading: AppLoadingService) {
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Fetch the messenger before it is opened', fireImmediately: true },
        () => appLoading.isReady,
        () => runWhenIdle(this.Messenger.preload, LONGEST_IDLE_WAIT_MS),
      ),
    );
  }
}
