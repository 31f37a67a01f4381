import { delay } from '#core/foundation/delay.ts';
import { draggedCardStyle, flownOutCardStyle, restingOpacity, type SwipeSide } from './swipe-motion.ts';

const FLIGHT_MS = 200;

interface Flight {
  readonly animation: Animation;
  readonly end: Promise<void>;
}

/** Moves one card of the stack, without drawing it anew. */
export class CardMotion {
  private flight: Flight | undefined;
  private position = 0;

  constructor(private readonly card: HTMLElement) {}

  /** A card that has flown out stays away when it comes forward. */
  setPosition(position: number): void {
    this.position = position;
    if (!this.flight) this.rest();
  }

  /** A card that flies out doesn't follow the finger any more. */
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

  /** Resolves when the card is out of sight. Nobody can touch it until it rests again. */
  flyOut(side: SwipeSide): Promise<void> {
    this.flight ??= this.startFlight(side);
    return this.flight.end;
  }

  private startFlight(side: SwipeSide): Flight {
    this.card.style.pointerEvents = 'none';
    const animation = this.card.animate(flownOutCardStyle(side), {
      duration: FLIGHT_MS,
      easing: 'cubic-bezier(0.3, 0, 0.8, 0.15)',
      fill: 'forwards',
    });
    // By the clock, since an animation doesn't end on a page that was just hidden.
    return { animation, end: delay(FLIGHT_MS) };
  }
}
