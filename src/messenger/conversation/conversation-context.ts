import { createContext, use } from 'react';
import type { SetLightboxSource } from './lightbox/lightbox-source.ts';

interface Participant {
  readonly id: string;
  readonly nick: string;
}

/** The data of the conversation that its rows need. The value never changes while the conversation is shown. */
export interface ConversationContextValue {
  readonly conversationId: string;
  readonly activeUser: Participant;
  readonly partner: Participant;
  readonly isStackedLayout: boolean;
  readonly openProfile: (userId: string) => void;
  readonly setLightboxSource: SetLightboxSource;
}

export const ConversationContext = createContext<ConversationContextValue | null>(null);

export function useConversationContext(): ConversationContextValue {
  const value = use(ConversationContext);
  if (!value) throw new Error('A message row belongs into a conversation');
  return value;
}
