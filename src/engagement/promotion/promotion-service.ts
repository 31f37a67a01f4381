import { action, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { activePromotions, promotionEvents } from '#connection/operations/notifications.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { happyHourTexts } from './happy-hour-texts.ts';

type Promotion = PrimaryDataOf<typeof activePromotions>[number];
type PromotionEvent = PrimaryDataOf<typeof promotionEvents>;

/** For a while, bought Murvel come with a bonus. */
export type HappyHour = Extract<Promotion, { __typename: 'HappyHourPromotion' }>;

/** The longest delay that a timer takes. */
const MAX_DELAY = 2 ** 31 - 1;

/** Knows whether a happy hour runs, and until when. */
export class PromotionService {
  static readonly inject = [$AuthenticatedClientService, $MessageFormatProvider] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor activeHappyHour: HappyHour | undefined;

  private endTimer: ReturnType<typeof setTimeout> | undefined;

  constructor({ currentMv3Client }: AuthenticatedClientService, formats: MessageFormatProvider) {
    formats.registerFormatProvider(happyHourTexts);
    this.dispose.track([
      currentMv3Client.subscribeToPrimaryData(promotionEvents, {}, { next: event => this.handleEvent(event) }),
      Disposable.create(() => clearTimeout(this.endTimer)),
    ]);
    currentMv3Client.queryWithResultPromise(activePromotions).then(result => {
      if (!result.isOk() || this.dispose.disposed) return;
      for (const promotion of result.value) if (isHappyHour(promotion)) this.startHappyHour(promotion);
    });
  }

  @action startHappyHour(happyHour: HappyHour): void {
    clearTimeout(this.endTimer);
    this.activeHappyHour = happyHour;
    const remaining = Number.parseInt(happyHour.endTimestamp, 10) - Date.now();
    this.endTimer = setTimeout(() => this.endHappyHour(), Math.min(remaining, MAX_DELAY));
  }

  handleEvent(event: PromotionEvent): void {
    if (event.__typename === 'PromotionStartedEvent' && isHappyHour(event.newPromotion)) {
      this.startHappyHour(event.newPromotion);
    } else if (event.__typename === 'PromotionEndedEvent' && isHappyHour(event.promotion)) {
      this.endHappyHour();
    }
  }

  private endHappyHour(): void {
    runNamedAction('reset happyhour after it ended', () => {
      this.activeHappyHour = undefined;
    });
  }
}

const isHappyHour = (promotion: Promotion): promotion is HappyHour => promotion.__typename === 'HappyHourPromotion';
