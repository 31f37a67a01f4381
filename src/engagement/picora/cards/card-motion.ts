import { delay } from '#core/foundation/delay.ts';
import { draggedCardStyle, flownOutCardStyle, restingOpacity, type SwipeSide } from './swipe-motion.ts';

const FLIGHT_MS = 200;

/** Moves one card of the stack, without drawing it anew. */
export class CardMotion {
  private flight: Animation | undefined;

  constructor(
    private readonly card: HTMLElement,
    private readonly position: number,
  ) {}

  /** A card that flies out doesn't follow the finger any more. */
  follow(dx: number, dy: number): void {
    if (this.flight) return;
    const { transform, opacity } = draggedCardStyle(dx, dy);
    this.card.style.transform = transform;
    this.card.style.opacity = String(opacity);
  }

  rest(): void {
    this.flight?.cancel();
    this.flight = undefined;
    this.card.style.pointerEvents = '';
    this.card.style.transform = '';
    this.card.style.opacity = String(restingOpacity(this.position));
  }

  /** Ends by the clock: a page that was just hidden ends no animation. Nobody can touch the card until it rests again. */
  async flyOut(side: SwipeSide): Promise<void> {
    this.card.style.pointerEvents = 'none';
    this.flight = this.card.animate(flownOutCardStyle(side), {
      duration: FLIGHT_MS,
      easing: 'cubic-bezier(0.3, 0, 0.8, 0.15)',
      fill: 'forwards',
    });
    await delay(FLIGHT_MS);
  }
}
