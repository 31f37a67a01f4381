import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { channelEvents, getProfilePictureByUserId } from '#connection/operations/channel.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

export type ChannelEvent = PrimaryDataOf<typeof channelEvents>;

/** Subscribes to the events of all channels and passes them on. */
export class ChannelSubscriptionService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  private readonly channelEventEmitter = new EventEmitter<[ChannelEvent]>();
  readonly onChannelEvent = this.channelEventEmitter.asEvent();

  constructor({ currentMv3Client }: AuthenticatedClientService) {
    const pixelDensity = getPixelDensity();
    const next = (event: ChannelEvent) => {
      // The event only contains a small picture. The larger one is loaded into the cache, where other components read
      // it.
      if (event.__typename === 'ProfilePictureChanged') {
        const variables = { userId: event.user.id, pixelDensity, size: 60 };
        currentMv3Client.query(getProfilePictureByUserId, variables, 'network-only');
      }
      this.channelEventEmitter.emit(event);
    };
    // Messages contain nothing for the cache but the sender's nick. Writing them takes time, up to twenty times a
    // second in a busy channel.
    const isForCache = ({ __typename }: ChannelEvent) => __typename !== 'ChannelMessageReceived';
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        channelEvents,
        { pixelDensity },
        { next, error: console.error, isForCache },
      ),
    );
  }
}
