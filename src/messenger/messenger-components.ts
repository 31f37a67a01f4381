import type { ComponentType } from 'react';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type {
  ConversationMessageContentProps,
  DashboardMessengerListElementProps,
  MiniChatTriggerProps,
} from './service-ids.ts';

/** Lends the messenger's screens to the other features. */
export class MessengerComponents {
  readonly Messenger = createLateComponent(
    () => import('./screens/messenger-view.tsx').then(({ MessengerView }) => MessengerView),
    drawsNothing,
  );
  readonly ConversationMessageContent: ComponentType<ConversationMessageContentProps> = drawsNothing;
  readonly DashboardMessengerListElement: ComponentType<DashboardMessengerListElementProps> = drawsNothing;
  readonly MiniChatTrigger: ComponentType<MiniChatTriggerProps> = drawsNothing;
}
