/*
 * Defines the ids under which the messenger's services are requested from the container, together
 * with a few types that other code needs to use them. A class lists ids in its static `inject`, or
 * a test passes one to `get`, and the type argument of the id determines the type of the service.
 * The services are imported as types only, so using an id doesn't load the implementation behind
 * it. The messenger's own ids are collected in one object at the end. The id for introductions is
 * missing there, because features outside the messenger provide that service.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ColorRecord } from '#ui/theme/color.ts';
import type { ConversationStore } from './cache/conversation-store.ts';
import type { Conversation } from './cache/records.ts';
import type { LinkLooks } from './content/original-message.tsx';
import type { OspraMessengerInitService } from './desktop/ospra-messenger-init-service.ts';
import type { MessengerListService } from './lists/messenger-list-service.ts';
import type { MessengerComponents } from './messenger-components.ts';
import type { MessengerNavigationService } from './messenger-navigation-service.ts';
import type { MessengerRouteViewState } from './messenger-route-view-state.ts';
import type { MessengerService, NewPrivateMessage } from './messenger-service.ts';
import type { MessengerMiniChatService } from './mini-chat/messenger-mini-chat-service.ts';
import type { MessengerImageService } from './pictures/messenger-image-service.ts';
import type { MessageNotifications } from './receiving/message-notifications.ts';
import type { MessengerOverviewService } from './receiving/messenger-overview-service.ts';
import type { NewMessageService } from './receiving/new-message-service.ts';
import type { ReadSystemService } from './receiving/read-system-service.ts';
import type { SendMessageService } from './sending/send-message-service.ts';
import type { SnapService } from './snaps/snap-service.ts';
import type { StarMessageService } from './starred/star-message-service.ts';
import type { ConversationDrafts } from './state/conversation-drafts.ts';
import type { MessengerConversationService } from './state/messenger-conversation-service.ts';

/**
 * What a component needs to show the content of one message. The looks of links come from
 * `LinkLooks`, so a change there changes these props too.
 */
export interface ConversationMessageContentProps extends LinkLooks {
  readonly message: NewPrivateMessage['conversationMessage'];
  /**
   * Reduced to the two fields needed, so that a sender from any source with an id and a nick fits.
   */
  readonly sender: { readonly id: string; readonly nick: string };
  readonly conversationId: string;
  /**
   * Passed in by the caller, so the component doesn't need to know the current user.
   */
  readonly sentByActiveUser: boolean;
  readonly receiverId: string;
  readonly renderTime?: boolean;
  /** Adds space between the text and the edge of the bubble. True by default. */
  readonly addPadding?: boolean;
}

export interface DashboardMessengerListElementProps {
  readonly layout: 'mobile' | 'desktop';
}

/** The button decides itself whether it is shown. */
export interface MiniChatTriggerProps {
  /**
   * Both colours are required, as the button has no fallback of its own in these props.
   */
  readonly channelColor: ColorRecord;
  readonly highlightColor: ColorRecord;
}

/** Explains above a conversation how the member has met the partner. */
export interface Introduction {
  /** Contains the partner's nick as `name`. */
  readonly title: MessageDescriptor;
  /** Whether the member has just met this partner. Observable. */
  appliesTo(partnerId: string): boolean;
}

/**
 * Exported as types, which leaves no import at runtime. `Conversation` gets another name here, so
 * code outside refers to it as `ListedConversation`.
 */
export type { Conversation as ListedConversation, NewPrivateMessage };
/**
 * Unlike the types above, this is a value that is created when the module is loaded. Its type
 * argument ties the view to the state of its route.
 */
export const messengerViewId = new ViewId<MessengerRouteViewState>('messenger');

/**
 * The type argument has to be written out, as it can't be inferred from the string. By convention
 * here the string repeats the name of the constant; keep both the same when renaming.
 */
export const $MessengerComponents = defineServiceId<MessengerComponents>('$MessengerComponents');
/** All features use this service to open conversations. */
export const $MessengerNavigationService = defineServiceId<MessengerNavigationService>('$MessengerNavigationService');
export const $MessengerMiniChatService = defineServiceId<MessengerMiniChatService>('$MessengerMiniChatService');
/**
 * The sending service imports ids from this module, while this module imports only its type. With
 * a normal import the two modules would depend on each other at runtime.
 */
export const $SendMessageService = defineServiceId<SendMessageService>('$SendMessageService');
export const $MessengerService = defineServiceId<MessengerService>('$MessengerService');
export const $MessengerListService = defineServiceId<MessengerListService>('$MessengerListService');
export const $MessengerOverviewService = defineServiceId<MessengerOverviewService>('$MessengerOverviewService');
export const $ConversationDrafts = defineServiceId<ConversationDrafts>('$ConversationDrafts');

/** Bound in the `services.ts` of each feature through which members meet. */
export const $Introduction = defineServiceId<Introduction>('$Introduction');

/** The services from here on are for the messenger itself, not for other areas. */
export const $ConversationStore = defineServiceId<ConversationStore>('$ConversationStore');
/**
 * Gives access to the state that a client keeps for each conversation, including the messages on
 * their way. It also finds the conversation that belongs to a recipient of a forwarded message.
 */
export const $MessengerConversationService = defineServiceId<MessengerConversationService>(
  '$MessengerConversationService',
);
export const $ReadSystemService = defineServiceId<ReadSystemService>('$ReadSystemService');
export const $MessageNotifications = defineServiceId<MessageNotifications>('$MessageNotifications');
export const $NewMessageService = defineServiceId<NewMessageService>('$NewMessageService');
export const $StarMessageService = defineServiceId<StarMessageService>('$StarMessageService');
export const $MessengerImageService = defineServiceId<MessengerImageService>('$MessengerImageService');
export const $SnapService = defineServiceId<SnapService>('$SnapService');
/**
 * An id that is added here also needs a place in `messengerServices` below if the messenger
 * provides the service itself.
 */
export const $OspraMessengerInitService = defineServiceId<OspraMessengerInitService>('$OspraMessengerInitService');

/** The services that the messenger's module provides. */
export const messengerServices = {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerService,
  $MessengerNavigationService,
  $MessengerComponents,
  $MessengerListService,
  $MessengerMiniChatService,
  $MessengerOverviewService,
  $ReadSystemService,
  $StarMessageService,
  $MessageNotifications,
  $NewMessageService,
  $SendMessageService,
  $MessengerImageService,
  $SnapService,
  $ConversationDrafts,
  $OspraMessengerInitService,
};
