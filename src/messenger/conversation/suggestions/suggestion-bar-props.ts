export interface SuggestionBarProps {
  conversationId: string;
  /** Also when it failed: the message says so itself. */
  onMessageSent: () => void;
  close: () => void;
}
