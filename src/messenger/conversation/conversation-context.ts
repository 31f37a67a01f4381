import { createContext, use } from 'react';

/** What the rows of a conversation need of it. It stays the same for as long as the conversation is shown. */
export interface ConversationContextValue {
  readonly conversationId: string;
  readonly isStackedLayout: boolean;
  openProfile(userId: string): void;
}

export const ConversationContext = createContext<ConversationContextValue | null>(null);

export function useConversationContext(): ConversationContextValue {
  const value = use(ConversationContext);
  if (!value) throw new Error('A message row belongs into a conversation');
  return value;
}
