export interface ConversationSuggestionsProps {
  conversationId: string;
  partner: { readonly id: string; readonly nick: string };
  /** Nobody has written yet, and the partner can be written to. */
  showStarterSuggestions: boolean;
  onMessageSent: () => void;
}

/** What can be said with one press: to begin with, or to the message that the member has chosen. */
export function ConversationSuggestions(_props: ConversationSuggestionsProps) {
  return null;
}
