import type {
  ConversationMessageFragment,
  FullConversationWithoutMessagesFragment,
} from '#connection/operations/fragments/messenger.generated.ts';

/** A private message. Objects are immutable: a change creates a new one, and unchanged parts are reused. */
export type Message = ConversationMessageFragment;

/** A conversation without its messages. */
export type Conversation = FullConversationWithoutMessagesFragment;
