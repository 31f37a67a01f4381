import { observable } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction } from '#core/container/reactions.ts';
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

/** Handles the votes, one after the other. */
export class VotingViewModel {
  static readonly inject = [props, $VotingLoopService, $MatchesService, $OverlayService] as const;

  @observable accessor isVoting = false;

  /** The mounted cards by their picture's URL, because nothing else is known about the waiting candidates. */
  private readonly cards = new Map<string, SwipeCardHandle>();
  /** A vote on the next card, made while the previous one was still being sent. */
  private waitingSwipe: { readonly side: SwipeSide; readonly imageUrl: string } | undefined;
  /** Whether the card that is voted on has left the stack, so that the next one is in front. */
  private hasFlownOut = false;
  /** The picture that was in front when a pointer was pressed down on a vote button. */
  private pressed: { readonly imageUrl: string | undefined } | undefined;

  constructor(
    private readonly props: VotingViewProps,
    private readonly votes: VotingLoopService,
    private readonly matches: MatchesService,
    private readonly overlays: OverlayService,
  ) {}

  readonly like = () => this.press('right');
  readonly dislike = () => this.press('left');

  /** Must be called when a press on a vote button begins. When it ends, another picture may be in front. */
  readonly beginPress = (): void => {
    this.pressed = { imageUrl: this.frontImageUrl };
  };

  readonly undoVote = (): void => {
    this.pressed = undefined;
    if (this.isVoting) return;
    votingCandidatesEvent.track('Candidates_ChangePreviousVote');
    this.votes.undoVote();
  };

  readonly keepCard = (imageUrl: string, card: SwipeCardHandle | null): void => {
    if (card) this.cards.set(imageUrl, card);
    else this.cards.delete(imageUrl);
  };

  readonly swipe = (side: SwipeSide, imageUrl: string): void => {
    if (!this.isVoting) {
      this.vote(side);
    } else if (this.waitingSwipe) {
      this.cards.get(imageUrl)?.reset();
    } else {
      this.waitingSwipe = { side, imageUrl };
      this.cards.get(imageUrl)?.flyOut(side);
    }
  };

  /** Undefined while a card flies out, so that the second press of a double click is no vote. */
  private get frontImageUrl(): string | undefined {
    const { currentCandidate, prefetchedImageUrls } = this.votes;
    if (!this.isVoting) return currentCandidate?.imageUrl;
    if (!this.hasFlownOut || this.waitingSwipe) return undefined;
    return prefetchedImageUrls.find(url => url !== currentCandidate?.imageUrl);
  }

  private press(side: SwipeSide): void {
    const { imageUrl } = this.pressed ?? { imageUrl: this.frontImageUrl };
    this.pressed = undefined;
    if (imageUrl !== undefined && imageUrl === this.frontImageUrl) this.swipe(side, imageUrl);
  }

  /** Sends one vote at a time: a second one would count for the same candidate. */
  private readonly vote = async (side: SwipeSide): Promise<void> => {
    const candidate = this.votes.currentCandidate;
    if (!candidate || this.isVoting) return;
    this.setVoting(true);
    const isLike = side === 'right';
    votingCandidatesEvent.track(isLike ? 'Candidates_VoteYes' : 'Candidates_VoteNo');
    nextVoteDisplayedTrace.start();
    const dialog = isLike && candidate.isPotentialMatch ? this.showMatch(candidate) : undefined;

    this.hasFlownOut = false;
    await this.cards.get(candidate.imageUrl)?.flyOut(side);
    this.hasFlownOut = true;
    const isCounted = await (isLike ? this.votes.like() : this.votes.dislike());
    if (!isCounted) dialog?.dispose();
    if (this.votes.currentCandidate?.imageUrl === candidate.imageUrl) this.cards.get(candidate.imageUrl)?.reset();
    nextVoteDisplayedTrace.stop();
    this.setVoting(false);
    if (isCounted && !isLike) this.removeMatch(candidate);
    this.endWaitingSwipe();
  };

  /** Sends the waiting vote if the swiped picture belongs to the new candidate. Otherwise the card moves back. */
  private endWaitingSwipe(): void {
    const { waitingSwipe: swipe, votes } = this;
    this.waitingSwipe = undefined;
    if (!swipe) return;
    const isNext = !votes.voteUnavailableReason && votes.currentCandidate?.imageUrl === swipe.imageUrl;
    if (isNext) this.vote(swipe.side);
    else this.cards.get(swipe.imageUrl)?.reset();
  }

  private setVoting(isVoting: boolean): void {
    runNamedAction('Set whether a vote is being sent', () => {
      this.isVoting = isVoting;
    });
  }

  private showMatch({ userInfo }: Candidate) {
    const { openMatches } = this.props;
    return this.overlays.showOverlay({ view: <MatchModal match={userInfo} openMatches={openMatches} /> });
  }

  /** Removes the match with a candidate that the member has just disliked. */
  private removeMatch({ id, userInfo }: Candidate): void {
    const userId = userInfo?.id ?? id;
    if (this.matches.matches.some(({ user }) => user.id === userId)) this.matches.removeMatch(userId);
  }
}
