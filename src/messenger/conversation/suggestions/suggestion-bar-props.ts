export interface SuggestionBarProps {
  conversationId: string;
  /** Also called after a failure, which the message shows by itself. */
  onMessageSent: () => void;
  close: () => void;
}
