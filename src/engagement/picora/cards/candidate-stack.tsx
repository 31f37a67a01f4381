import type { Ref } from 'react';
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
  onSwipe: (side: SwipeSide) => void;
  /** Of the top card. */
  ref: Ref<SwipeCardHandle>;
}

/** A card keeps its identity by its picture, so the next one only has to come forward. */
export function CandidateStack({ candidate, prefetchedImageUrls, isPremium, onSwipe, ref }: CandidateStackProps) {
  const waiting = prefetchedImageUrls.filter(url => url !== candidate.imageUrl).slice(0, WAITING_COUNT);
  const cards = [candidate, ...waiting.map(toNamelessCandidate)].map((user, position) => ({ user, position }));
  return (
    <Flex position="relative" flex={1} minSize={0}>
      {cards.reverse().map(({ user, position }) => (
        <SwipeCard key={user.imageUrl} position={position} ref={position === 0 ? ref : undefined} onSwipe={onSwipe}>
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
