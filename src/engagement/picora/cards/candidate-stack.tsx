import { Flex } from '#ui/layout/box.tsx';
import type { Candidate } from '../voting-loop-service.ts';
import { CandidateCard } from './candidate-card.tsx';
import { SwipeCard, type SwipeCardHandle } from './swipe-card.tsx';
import type { SwipeSide } from './swipe-motion.ts';

/** How many wait behind the one who is voted on. */
const WAITING_COUNT = 2;

interface CandidateStackProps {
  candidate: Candidate;
  prefetchedImageUrls: readonly string[];
  isPremium: boolean;
  /** Lets the member swipe the next card already, while the vote on the top one is being sent. */
  isVoting: boolean;
  onSwipe: (side: SwipeSide, imageUrl: string) => void;
  /** Receives the handle of each card, and null when it goes. */
  keepCard: (imageUrl: string, card: SwipeCardHandle | null) => void;
}

/** A card keeps its identity by its picture, so the next one only has to come forward. */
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

/** Of those who wait, only the picture is known. */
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
