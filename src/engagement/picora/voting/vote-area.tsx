/*
 * Lays out the card stack, the vote buttons and possibly an ad within the measured space. Swipes
 * and button presses both go to VotingViewModel, which sends the votes; the loop service supplies
 * the pictures and the state shown here. Measuring comes first: the outer box is rendered empty,
 * and its content follows once the width is known.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { CandidateStack } from '../cards/candidate-stack.tsx';
import { VoteBar } from '../cards/vote-bar.tsx';
import { $VotingLoopService } from '../service-ids.ts';
import type { Candidate } from '../voting-loop-service.ts';
import { PicoraAdzone } from './picora-adzone.tsx';
import { voteAreaLayout } from './voting-layout.ts';
import { VotingViewModel, type VotingViewProps } from './voting-view-model.tsx';

/** The stack of candidates with the vote buttons. */
export const VoteArea = createInjectedComponent(
  {
    name: 'VoteArea',
    model: VotingViewModel,
    inject: { votes: $VotingLoopService },
    props: declareProps<VotingViewProps & { candidate: Candidate }>(),
  },
  function VoteArea({ model, votes, candidate }) {
    const { bind, width, height } = useLayout({ debounce: 0 });
    // An area of 360 × 600 px allows a card height of 480 and leaves 120 for an ad. One of 700 ×
    // 360 px is sideways: the card becomes 360 * 3 / 4 = 270 px wide, the buttons move beside it,
    // and there is no ad because 700 * 4 / 3 already exceeds the height.
    const { maxCardHeight, hasRoomForAd, isSideways } = voteAreaLayout({ width, height });
    // The measured box must stay mounted even while it is empty, because its size decides whether
    // the content appears. On the buttons, onPointerDown has to reach beginPress before a like or
    // dislike, so that the model can tell whether the picture in front has changed during the
    // press.
    return (
      <Flex
        {...bind}
        flex={1}
        minSize={0}
        flexDirection={isSideways ? 'row' : 'column'}
        justifyContent={isSideways ? 'center' : undefined}
      >
        {width > 0 && (
          <>
            {hasRoomForAd && <PicoraAdzone />}
            <Flex
              minSize={0}
              maxHeight={maxCardHeight}
              {...(isSideways ? { width: (height * 3) / 4, mr: 'large', mb: 'minor' } : { flex: 1 })}
            >
              <CandidateStack
                candidate={candidate}
                prefetchedImageUrls={votes.prefetchedImageUrls}
                isPremium={votes.isPremium}
                isVoting={model.isVoting}
                onSwipe={model.swipe}
                keepCard={model.keepCard}
              />
            </Flex>
            <VoteBar
              onPointerDown={model.beginPress}
              onLike={model.like}
              onDislike={model.dislike}
              onUndo={model.undoVote}
              isUndoPossible={votes.previousCandidate !== undefined}
            />
          </>
        )}
      </Flex>
    );
  },
);
