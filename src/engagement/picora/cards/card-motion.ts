import { delay } from '#core/foundation/delay.ts';
import { animate } from '#ui/transitions/animate.ts';
import { draggedCardStyle, flownOutCardStyle, restingOpacity, type SwipeSide } from './swipe-motion.ts';

const FLIGHT_MS = 200;

interface Flight {
  readonly animation: Animation;
  readonly end: Promise<void>;
}

/** Moves one card of the stack without rendering it again. */
export class CardMotion {
  private flight: Flight | undefined;
  private position = 0;

  constructor(private readonly card: HTMLElement) {}

  /** Has no visible effect on a card that has flown out, until `rest` is called. */
  setPosition(position: number): void {
    this.position = position;
    if (!this.flight) this.rest();
  }

  /** Moves the card with the finger. Ignored once the card flies out. */
  follow(dx: number, dy: number): void {
    if (this.flight) return;
    const { transform, opacity } = draggedCardStyle(dx, dy);
    this.card.style.transform = transform;
    this.card.style.opacity = String(opacity);
  }

  rest(): void {
    this.flight?.animation.cancel();
    this.flight = undefined;
    this.card.style.pointerEvents = '';
    this.card.style.transform = '';
    this.card.style.opacity = String(restingOpacity(this.position));
  }

  /** Resolves when the card is out of sight. The card can't be pressed until `rest` is called. */
  flyOut(side: SwipeSide): Promise<void> {
    this.flight ??= this.startFlight(side);
    return this.flight.end;
  }

  private startFlight(side: SwipeSide): Flight {
    this.card.style.pointerEvents = 'none';
    const animation = animate(this.card, flownOutCardStyle(side), {
      duration: FLIGHT_MS,
      easing: 'cubic-bezier(0.3, 0, 0.8, 0.15)',
      fill: 'forwards',
    });
    // Uses a timer, because animations don't finish on a page that has just been hidden.
    return { animation, end: delay(FLIGHT_MS) };
  }
}
