/*
 * Holds one subscription to the game's events and splits it into separate typed events. The
 * constructor subscribes, `passOn` picks the emitter by the event's type name, and listeners use
 * the public `on…` fields. The emitters stay private, so other classes can listen but not emit.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { picoraEvents } from '#connection/operations/picora.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { PicoraMatch } from './matches-service.ts';

/** Passes the service's events about the game on to the game's services. */
export class PicoraSubscriptionService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  private readonly addedMatches = new EventEmitter<[PicoraMatch]>();
  private readonly removedMatches = new EventEmitter<[userId: string]>();
  private readonly premium = new EventEmitter();
  private readonly potentialMatchCounts = new EventEmitter<[number]>();
  private readonly enabled = new EventEmitter<[boolean]>();

  /**
   * Fields are initialised from top to bottom, so these must stay below the emitters they read.
   */
  readonly onMatchAdded = this.addedMatches.asEvent();
  readonly onMatchRemoved = this.removedMatches.asEvent();
  readonly onPremiumAcquired = this.premium.asEvent();
  readonly onPotentialMatchCountChanged = this.potentialMatchCounts.asEvent();
  readonly onEnabledChanged = this.enabled.asEvent();

  constructor({ currentMv3Client }: AuthenticatedClientService) {
    // Tracking ties the subscription to this service's `dispose`.
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        picoraEvents,
        { pixelDensity: getPixelDensity() },
        { next: event => this.passOn(event) },
      ),
    );
  }

  private passOn(event: PrimaryDataOf<typeof picoraEvents>): void {
    // There is no default case: an event with another type name is ignored.
    switch (event.__typename) {
      case 'PicoraMatchAdded':
        // The match is marked as new, and its time is taken from this device's clock when the
        // event arrives, as milliseconds in a string.
        this.addedMatches.emit({ user: event.newMatch, isNew: true, matchedAt: String(Date.now()) });
        break;
      case 'PicoraMatchRemoved':
        // Listeners get just the id, so they have to find the match in their own data.
        this.removedMatches.emit(event.removedMatch.id);
        break;
      case 'PicoraPremiumAcquired':
        this.premium.emit();
        break;
      case 'PicoraPotentialMatchCountChanged':
        this.potentialMatchCounts.emit(event.potentialMatchCount);
        break;
      case 'PicoraEnabledChanged':
        this.enabled.emit(event.enabled);
    }
  }
}
