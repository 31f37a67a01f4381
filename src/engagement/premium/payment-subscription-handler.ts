import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { paymentSubscription } from '#connection/operations/notifications.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';

type PaymentEvent = PrimaryDataOf<typeof paymentSubscription>;

/** Passes the result of a payment to the handler that was registered for the product. */
export class PaymentSubscriptionHandler {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  private readonly handlers = new Map<string, (event: PaymentEvent) => void>();

  constructor({ currentMv3Client }: AuthenticatedClientService) {
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(paymentSubscription, {}, { next: event => this.passOn(event) }),
    );
  }

  /** The handler is called once, with the next result for this product. */
  registerPaymentHandler(productId: string, handler: (event: PaymentEvent) => void): void {
    this.handlers.set(productId, handler);
  }

  private passOn(event: PaymentEvent): void {
    const handler = this.handlers.get(event.productId);
    this.handlers.delete(event.productId);
    handler?.(event);
  }
}
