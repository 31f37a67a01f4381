import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { messengerSubscription } from '#connection/operations/messenger.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';

type MessengerEvent = PrimaryDataOf<typeof messengerSubscription>;
type EventOf<TName> = Extract<MessengerEvent, { __typename: TName }>;

export type NewPrivateMessage = EventOf<'MessengerMessageReceived'>;

/** Tells the messenger's services what happens in the member's conversations. */
export class MessengerService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  private readonly newMessages = new EventEmitter<[NewPrivateMessage]>();
  private readonly readStates = new EventEmitter<[EventOf<'MessengerConversationReadStateChanged'>]>();
  private readonly visibilities = new EventEmitter<[EventOf<'MessengerConversationVisibilityChanged'>]>();

  readonly onNewMessage = this.newMessages.asEvent();
  readonly onConversationReadStateChanged = this.readStates.asEvent();
  readonly onConversationVisibilityChanged = this.visibilities.asEvent();

  constructor({ currentMv3Client }: AuthenticatedClientService) {
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        messengerSubscription,
        { pixelDensity: getPixelDensity() },
        { next: event => this.passOn(event) },
      ),
    );
  }

  /** Observable. A conversation is open when the member sees it. */
  getOpenConversationId(): string | undefined {
    return undefined;
  }

  private passOn(event: MessengerEvent): void {
    switch (event.__typename) {
      case 'MessengerMessageReceived':
        this.newMessages.emit(event);
        break;
      case 'MessengerConversationReadStateChanged':
        this.readStates.emit(event);
        break;
      case 'MessengerConversationVisibilityChanged':
        this.visibilities.emit(event);
    }
  }
}
