export interface SuggestionBarProps {
  conversationId: string;
  /** Called after each attempt to send. If it has failed, the message itself shows that. */
  onMessageSent: () => void;
  close: () => void;
  /** Called with the height that the bar covers, in px. */
  onHeightChange: (height: number) => void;
}
