import { createRef } from 'react';
import { props } from '#core/container/dependencies.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { SwipeCardHandle } from '../cards/swipe-card.tsx';
import type { SwipeSide } from '../cards/swipe-motion.ts';
import type { MatchesService } from '../matches-service.ts';
import { $MatchesService, $VotingLoopService } from '../service-ids.ts';
import { nextVoteDisplayedTrace, votingCandidatesEvent } from '../trackers.ts';
import type { Candidate, VotingLoopService } from '../voting-loop-service.ts';
import { MatchModal } from './match-modal.tsx';

export interface VotingViewProps {
  openMatches: () => void;
}

/** Plays one vote after the other. */
export class VotingViewModel {
  static readonly inject = [props, $VotingLoopService, $MatchesService, $OverlayService] as const;

  readonly topCard = createRef<SwipeCardHandle>();
  private isVoting = false;

  constructor(
    private readonly props: VotingViewProps,
    private readonly votes: VotingLoopService,
    private readonly matches: MatchesService,
    private readonly overlays: OverlayService,
  ) {}

  readonly like = () => this.vote('right');
  readonly dislike = () => this.vote('left');

  readonly undoVote = (): void => {
    if (this.isVoting) return;
    votingCandidatesEvent.track('Candidates_ChangePreviousVote');
    this.votes.undoVote();
  };

  /** One at a time: what is pressed meanwhile would count for the same candidate. */
  readonly vote = async (side: SwipeSide): Promise<void> => {
    const candidate = this.votes.currentCandidate;
    if (!candidate || this.isVoting) return;
    this.isVoting = true;
    const isLike = side === 'right';
    votingCandidatesEvent.track(isLike ? 'Candidates_VoteYes' : 'Candidates_VoteNo');
    nextVoteDisplayedTrace.start();
    const dialog = isLike && candidate.isPotentialMatch ? this.showMatch(candidate) : undefined;

    await this.topCard.current?.flyOut(side);
    const isCounted = await (isLike ? this.votes.like() : this.votes.dislike());
    if (!isCounted) dialog?.dispose();
    if (this.votes.currentCandidate?.imageUrl === candidate.imageUrl) this.topCard.current?.reset();
    nextVoteDisplayedTrace.stop();
    this.isVoting = false;
    if (isCounted && !isLike) this.removeMatch(candidate);
  };

  private showMatch({ userInfo }: Candidate) {
    const { openMatches } = this.props;
    return this.overlays.showOverlay({ view: <MatchModal match={userInfo} openMatches={openMatches} /> });
  }

  /** Whoever is liked no more is no match either. */
  private removeMatch({ id, userInfo }: Candidate): void {
    const userId = userInfo?.id ?? id;
    if (this.matches.matches.some(({ user }) => user.id === userId)) this.matches.removeMatch(userId);
  }
}
