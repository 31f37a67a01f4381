import type { FriendRecommendation } from '../../state/friend-recommendations-state.ts';

export interface FriendRecommendationCardProps {
  recommendation: FriendRecommendation;
  isNewestMessage: boolean;
}

/** Two who write to each other so much could become friends. */
export function FriendRecommendationCard(_props: FriendRecommendationCardProps) {
  return null;
}
