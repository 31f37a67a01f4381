/*
 * Keeps one observable happy hour up to date from three sources: the list of active promotions,
 * the events about started and ended ones, and a timer for the end. List and events both lead to
 * the same two methods, one that starts a happy hour and one that ends it. A start replaces both
 * the shown happy hour and its timer, so there is at most one of each.
 */
import { action, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { keepCurrent } from '#connection/client/keep-current.ts';
import { activePromotions, promotionEvents } from '#connection/operations/notifications.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';

type Promotion = PrimaryDataOf<typeof activePromotions>[number];
type PromotionEvent = PrimaryDataOf<typeof promotionEvents>;

/** A limited time in which bought Murvel come with a bonus. */
export type HappyHour = Extract<Promotion, { __typename: 'HappyHourPromotion' }>;

/** The longest delay that `setTimeout` supports, in ms. */
const MAX_DELAY = 2 ** 31 - 1;

/** Keeps the running happy hour. */
export class PromotionService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  /**
   * Tracked by reference, as a happy hour is replaced as a whole and not changed in place.
   * Undefined means that none is running.
   */
  @observableRef accessor activeHappyHour: HappyHour | undefined;

  private endTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(connection: AuthenticatedClientService) {
    // Has to exist before the subscription below, whose callback hands each event to it.
    const current = this.dispose.track(
      keepCurrent(connection, activePromotions, {}, { onAnswer: promotions => this.setPromotions(promotions) }),
    );
    // Disposal ends the subscription and clears the timer, which would otherwise still run after
    // the logout.
    this.dispose.track([
      connection.currentMv3Client.subscribeToPrimaryData(
        promotionEvents,
        {},
        { next: event => current.change(() => this.handleEvent(event)) },
      ),
      Disposable.create(() => clearTimeout(this.endTimer)),
    ]);
  }

  @action startHappyHour(happyHour: HappyHour): void {
    // Without this, the timer of the replaced happy hour would end the new one too early.
    clearTimeout(this.endTimer);
    this.activeHappyHour = happyHour;
    const remaining = Number.parseInt(happyHour.endTimestamp, 10) - Date.now();
    // If the end has already passed, the delay is negative and the timer runs at once, so an
    // expired happy hour disappears right after it was set.
    this.endTimer = setTimeout(() => this.endHappyHour(), Math.min(remaining, MAX_DELAY));
  }

  /**
   * Promotions of other types are ignored in both cases, so their end does not touch the happy
   * hour.
   */
  handleEvent(event: PromotionEvent): void {
    if (event.__typename === 'PromotionStartedEvent' && isHappyHour(event.newPromotion)) {
      this.startHappyHour(event.newPromotion);
    } else if (event.__typename === 'PromotionEndedEvent' && isHappyHour(event.promotion)) {
      // The timestamps are not compared: the end of any happy hour ends the shown one.
      this.endHappyHour();
    }
  }

  /** If the list holds several happy hours, the last one counts. If it holds none, the shown one has ended. */
  private setPromotions(promotions: readonly Promotion[]): void {
    const happyHour = promotions.filter(isHappyHour).at(-1);
    if (happyHour) this.startHappyHour(happyHour);
    else this.endHappyHour();
  }

  /**
   * May be called when nothing is shown. A timer that is still waiting does no harm, since a new
   * start clears it first.
   */
  private endHappyHour(): void {
    // The timer calls this outside of any action, and MobX expects changes of observable state
    // within one.
    runNamedAction('reset happyhour after it ended', () => {
      this.activeHappyHour = undefined;
    });
  }
}

/**
 * A type guard, so that `filter` and the event checks narrow the promotion to `HappyHour` without
 * a cast.
 */
const isHappyHour = (promotion: Promotion): promotion is HappyHour => promotion.__typename === 'HappyHourPromotion';
