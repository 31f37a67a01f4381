import { FriendRecommendationCard } from './cards/friend-recommendation-card.tsx';
import { MentorSystemHint } from './cards/mentor-system-hint.tsx';
import { ReceivedFriendRequestCard } from './cards/received-friend-request-card.tsx';
import { SystemMessageCard } from './cards/system-message-card.tsx';
import { IgnorePanel } from './ignore-panel/ignore-panel.tsx';
import { CommunicationRequestBox } from './request-box/communication-request-box.tsx';
import { ConversationSuggestions } from './suggestions/conversation-suggestions.tsx';

/** The parts of a conversation besides its messages. They are small, so they are loaded as one file. */
export const asides = {
  CommunicationRequestBox,
  ConversationSuggestions,
  FriendRecommendationCard,
  IgnorePanel,
  MentorSystemHint,
  ReceivedFriendRequestCard,
  SystemMessageCard,
};
