export interface SuggestionBarProps {
  conversationId: string;
  /** Also called if sending fails, because the message itself shows the failure. */
  onMessageSent: () => void;
  close: () => void;
}
