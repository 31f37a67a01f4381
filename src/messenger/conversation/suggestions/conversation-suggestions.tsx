import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $MessengerConversationService } from '../../service-ids.ts';
import { SuggestionsType } from '../../state/suggestions-type.ts';
import { CongratulateReactions } from './congratulate-reactions.tsx';
import { StarterSuggestions } from './starter-suggestions.tsx';
import { ThankSuggestions } from './thank-suggestions.tsx';

interface ConversationSuggestionsProps {
  conversationId: string;
  partner: { readonly id: string; readonly nick: string };
  /** True if the conversation is empty and the partner can receive messages. */
  showStarterSuggestions: boolean;
  onMessageSent: () => void;
  /** Called with the height that the suggestions cover, in px. */
  onHeightChange: (height: number) => void;
}

/**
 * Suggestions that can be sent with one press: answers to the selected message, or first messages in an empty
 * conversation.
 */
export const ConversationSuggestions = namedObserver<ConversationSuggestionsProps>('ConversationSuggestions', props => {
  const { conversationId, partner, showStarterSuggestions, onMessageSent, onHeightChange } = props;
  const state = useService($MessengerConversationService).getOrCreateClientConversationState(conversationId);
  const messageId = state.selectedMessageIdForSuggestions;
  const bar = { conversationId, onMessageSent, onHeightChange, close: state.clearSelectedMessageIdForSuggestions };
  if (messageId && state.activeSuggestionsType === SuggestionsType.CongratulateReactions) {
    return <CongratulateReactions {...bar} />;
  }
  if (messageId && state.activeSuggestionsType === SuggestionsType.ThankSuggestions) {
    return <ThankSuggestions {...bar} messageId={messageId} otherParticipantNick={partner.nick} />;
  }
  // Hidden after the first press, so that a second one doesn't send another first message.
  const hasBegun = state.sendingMessages.some(({ canRetry }) => !canRetry);
  return showStarterSuggestions && !hasBegun && <StarterSuggestions {...bar} />;
});
