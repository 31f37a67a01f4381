import { EventEmitter } from '#core/foundation/event-emitter.ts';

/** Tells that the member has opened the game. */
export class PicoraRoutingService {
  private readonly opened = new EventEmitter();
  readonly onPicoraOpened = this.opened.asEvent();

  firePicoraOpened(): void {
    this.opened.emit();
  }
}
