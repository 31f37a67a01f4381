import { EventEmitter } from '#core/foundation/event-emitter.ts';

/** Emits an event when the member opens the game. */
export class PicoraRoutingService {
  private readonly opened = new EventEmitter();
  readonly onPicoraOpened = this.opened.asEvent();

  firePicoraOpened(): void {
    this.opened.emit();
  }
}
