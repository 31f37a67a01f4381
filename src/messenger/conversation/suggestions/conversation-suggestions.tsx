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
  /** Nobody has written yet, and the partner can be written to. */
  showStarterSuggestions: boolean;
  onMessageSent: () => void;
}

/** What can be said with one press: to the message that the member has chosen, or to begin with. */
export const ConversationSuggestions = namedObserver<ConversationSuggestionsProps>('ConversationSuggestions', props => {
  const { conversationId, partner, showStarterSuggestions, onMessageSent } = props;
  const state = useService($MessengerConversationService).getOrCreateClientConversationState(conversationId);
  const messageId = state.selectedMessageIdForSuggestions;
  const bar = { conversationId, onMessageSent, close: state.clearSelectedMessageIdForSuggestions };
  if (messageId && state.activeSuggestionsType === SuggestionsType.CongratulateReactions) {
    return <CongratulateReactions {...bar} />;
  }
  if (messageId && state.activeSuggestionsType === SuggestionsType.ThankSuggestions) {
    return <ThankSuggestions {...bar} messageId={messageId} otherParticipantNick={partner.nick} />;
  }
  // A second press would begin the conversation twice.
  const hasBegun = state.sendingMessages.some(({ canRetry }) => !canRetry);
  return showStarterSuggestions && !hasBegun && <StarterSuggestions {...bar} />;
});
