import { observable } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { badgeMark } from '#core/modules/nav-bar-item.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import type { MatchesService } from './matches-service.ts';
import type { PicoraRoutingService } from './picora-routing-service.ts';
import { $MatchesService, $PicoraRoutingService, $VotingLoopService } from './service-ids.ts';
import type { VotingLoopService } from './voting-loop-service.ts';

/** Decides which badge the game shows in the navigation. */
export class PicoraBadgeService {
  static readonly inject = [$VotingLoopService, $MatchesService, $PicoraRoutingService, $UserService] as const;

  readonly dispose = Disposable.fn();

  /**
   * Whether the badge also marks that somebody likes the member. False from the first opening of the game until the
   * next login.
   */
  @observable private accessor shouldShowBadge = true;

  constructor(
    private readonly votes: Pick<VotingLoopService, 'current' | 'enabled' | 'potentialMatchCount'>,
    private readonly matches: Pick<MatchesService, 'newMatches'>,
    routing: PicoraRoutingService,
    private readonly users: Pick<UserService, 'currentUser'>,
  ) {
    this.dispose.track(
      routing.onPicoraOpened.sub(() =>
        runNamedAction('Hide the badge of the game', () => {
          this.shouldShowBadge = false;
        }),
      ),
    );
  }

  getNavIconVisible(): boolean {
    return this.votes.enabled;
  }

  /** Whether the icon may appear as soon as the member's status in the game is known. */
  get isNavIconPending(): boolean {
    return !this.votes.enabled && this.votes.current.state === 'loading';
  }

  /** Returns the number of new matches, for the button that opens them. */
  getVotingViewBadgeContent(): string | undefined {
    return formatBadgeCount(this.matches.newMatches.length);
  }

  getNavBadgeContent(): string | undefined {
    const gender = this.users.currentUser?.gender;
    if (!gender || gender === 'UNKNOWN') return undefined;
    const newMatchCount = this.matches.newMatches.length;
    if (newMatchCount > 0) return formatBadgeCount(newMatchCount);
    return this.votes.potentialMatchCount > 0 && this.shouldShowBadge ? badgeMark : undefined;
  }
}
