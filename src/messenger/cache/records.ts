import type {
  ConversationMessageFragment,
  FullConversationWithoutMessagesFragment,
} from '#connection/operations/fragments/messenger.generated.ts';

/** A private message. It is never changed: what has changed is a new object, and whatever is the same stays the same. */
export type Message = ConversationMessageFragment;

/** What the lists tell of a conversation: everything but its history. */
export type Conversation = FullConversationWithoutMessagesFragment;
