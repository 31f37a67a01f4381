import { Flex } from '#ui/layout/box.tsx';
import type { Candidate } from '../voting-loop-service.ts';
import { CandidateCard } from './candidate-card.tsx';
import { SwipeCard, type SwipeCardHandle } from './swipe-card.tsx';
import type { SwipeSide } from './swipe-motion.ts';

/** The number of cards visible behind the top one. */
const WAITING_COUNT = 2;

interface CandidateStackProps {
  candidate: Candidate;
  prefetchedImageUrls: readonly string[];
  isPremium: boolean;
  /** True while the vote on the top card is being sent. The next card can already be swiped. */
  isVoting: boolean;
  onSwipe: (side: SwipeSide, imageUrl: string) => void;
  /** Called with the handle of each mounted card, and with null when the card is removed. */
  keepCard: (imageUrl: string, card: SwipeCardHandle | null) => void;
}

/** Cards are keyed by their picture, so the next card moves forward instead of being rendered again. */
export function CandidateStack(props: CandidateStackProps) {
  const { candidate, prefetchedImageUrls, isPremium, isVoting, onSwipe, keepCard } = props;
  const waiting = prefetchedImageUrls.filter(url => url !== candidate.imageUrl).slice(0, WAITING_COUNT);
  const cards = [candidate, ...waiting.map(toNamelessCandidate)].map((user, position) => ({ user, position }));
  return (
    <Flex position="relative" flex={1} minSize={0}>
      {cards.reverse().map(({ user, position }) => (
        <SwipeCard
          key={user.imageUrl}
          position={position}
          canBeSwiped={position === 0 || (position === 1 && isVoting)}
          ref={card => keepCard(user.imageUrl, card)}
          onSwipe={side => onSwipe(side, user.imageUrl)}
        >
          <CandidateCard user={user} isPremium={isPremium} />
        </SwipeCard>
      ))}
    </Flex>
  );
}

/** Returns a candidate without any facts, because the service sends only the picture of those who wait. */
const toNamelessCandidate = (imageUrl: string): Candidate => ({
  __typename: 'PicoraUser',
  id: '',
  imageUrl,
  gender: 'UNKNOWN',
  age: null,
  distance: null,
  userInfo: null,
  isPotentialMatch: null,
  hasAlbumPhotos: null,
  isReportable: false,
});
