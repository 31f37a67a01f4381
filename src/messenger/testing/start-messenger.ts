/*
 * Sets up the messenger's services on a test client, so that tests can drive them without
 * rendering. A test sets shown to choose the open conversation, calls receive to push a message
 * event through the connection, and reads opened to see which views were requested. The id counter
 * and both of these values belong to one call of the function, so tests that start their own
 * messenger don't share them.
 */
import { observable } from 'mobx';
import { messengerSubscription } from '#connection/operations/messenger.ts';
import { FeatureService } from '#core/feature-flags/feature-service.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { $FeatureService, $KeyboardService } from '#core/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { CommandService } from '#shell/commands/command-service.ts';
import { OverlayService } from '#shell/overlays/overlay-service.ts';
import {
  $AutocompleteProviderService,
  $CommandService,
  $DeepLinkingService,
  $NativeWebViewService,
  $NotificationBarService,
  $OverlayService,
  $SoundService,
  $ViewService,
} from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { MessengerRouteViewState } from '../messenger-route-view-state.ts';
import { registerServices } from '../services.ts';

export const anna = { id: '1', nick: 'Anna' };
export const ben = { id: '2', nick: 'Ben' };

export const textContent = { __typename: 'ConversationTextMessageContent', formattedText: '', starred: false } as const;

/** Starts the messenger of a logged-in member without its screens. Other services are replaced with minimal ones. */
export function startMessenger() {
  const client = startTestClient();
  const { container, connection, provide } = client;
  // Gets one entry per request to open a view, in order, such as "in place c1" or "on top
  // messenger".
  const opened: string[] = [];
  /** The id of the conversation open in the messenger. */
  const shown = observable.box<string | undefined>(undefined);
  // The default is evaluated on each call, so the state follows the current value of shown.
  const stateOf = (conversationId = shown.get()) => {
    const state = new MessengerRouteViewState();
    return conversationId ? state.withConversation({ conversationId }) : state;
  };
  const note = (way: string) => (request: { effect?: (state: MessengerRouteViewState) => MessengerRouteViewState }) => {
    // The requested change runs on a new state, so the entry depends on the request alone and not
    // on shown. The open conversation names the entry, otherwise the path on top of the stack.
    // "messenger" remains if there is neither, for example without an effect.
    const state = request.effect?.(new MessengerRouteViewState());
    opened.push([way, state?.openConversationId ?? state?.topOfStack()?.path ?? 'messenger'].join(' '));
  };

  provide($ViewService, {
    // A view is found even if shown is undefined. Its state then has no conversation set.
    findView: () => ({ visibleView: { state: stateOf() } }) as never,
    findViewInOverlay: () => undefined,
    isViewInOverlay: () => false,
    openView: note('in place') as never,
    openViewAsOverlay: note('on top') as never,
  });
  provide($AutocompleteProviderService, { registerUserProvider: () => () => {} });
  provide($CommandService, new CommandService());
  provide($DeepLinkingService, { registerDeeplinkHandler: () => () => {} });
  provide($ClientSettingsService, {
    conversationListFilterType: 'ALL_MESSAGES',
    inappMessengerNotificationEnabled: true,
  });
  // No friend requests exist here, and no reference to the emitter is kept with which a test could
  // announce one.
  provide($FriendRequestsService, {
    friendRequestsForConversation: [],
    onReceivedFriendRequestAdded: new EventEmitter().asEvent() as never,
  });
  provide($SoundService, { playSound() {} });
  provide($NotificationBarService, { showNotification: () => ({ close() {} }) });
  provide($NativeWebViewService, { isEnabled: false } as never);
  provide($ProfileNavigationService, { showCurrentUserProfile() {} });
  provide($FeatureService, new FeatureService());
  provide($KeyboardService, { isKeyboardVisible: false, closeAll() {} });
  provide($OverlayService, new OverlayService({ currentLocation: undefined } as never));
  registerServices(container);

  // Counts across all conversations: the first message is m1 at time 1, the next m2 at time 2,
  // even if it goes to another conversation. So each message is newer than those received before.
  let lastId = 0;
  // The keys after the client's replace any of the same name. getService is bound, so get can be
  // called without its container.
  return {
    ...client,
    get: container.getService.bind(container) as typeof container.getService,
    shown,
    opened,

    /** Simulates a new message. For an own message, pass its correlation id. */
    async receive(conversationId: string, sender = ben, messageCorrelationId?: string) {
      lastId += 1;
      // The sender defaults to Ben even if a correlation id is passed, so an own message has to
      // name its sender as well.
      const conversationMessage = { id: `m${lastId}`, timestamp: String(lastId), sender, content: textContent };
      // The same message is also given as the latest one of its conversation, so that both parts
      // of the event agree.
      await connection.push(messengerSubscription, {
        __typename: 'MessengerMessageReceived',
        messageCorrelationId,
        conversationMessage,
        conversation: { id: conversationId, visibility: 'VISIBLE', latestConversationMessage: conversationMessage },
      });
      return conversationMessage;
    },
  };
}
