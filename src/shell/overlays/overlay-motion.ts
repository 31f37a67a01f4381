import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

interface Motion {
  readonly hidden: Keyframe;
  readonly shown: Keyframe;
  readonly enter: KeyframeAnimationOptions;
  readonly leave: (layer: HTMLElement) => KeyframeAnimationOptions;
}

const SLIDE_EASING = 'cubic-bezier(0.3, 0, 0.8, 0.15)';
const LONGEST_SLIDE = 300;

/** On a phone an overlay comes up from below; elsewhere it fades in. */
export const overlayMotions = {
  slide: {
    hidden: { transform: 'translateY(100%)' },
    shown: { transform: 'none' },
    enter: { duration: 500, easing: 'cubic-bezier(0.05, 0.7, 0.1, 1)' },
    leave: layer => ({ duration: Math.min(layer.offsetHeight, LONGEST_SLIDE), easing: SLIDE_EASING }),
  },
  /** The second half of a double press mustn't reach a layer that can't be seen yet. */
  fade: {
    hidden: { opacity: 0, pointerEvents: 'none' },
    shown: { opacity: 1, pointerEvents: 'auto' },
    enter: { duration: 250, easing: 'cubic-bezier(1, 0, 0.8, 1)' },
    leave: () => ({ duration: 250, easing: 'ease' }),
  },
} satisfies Record<string, Motion>;

/** Moves an overlay's layer in and out without drawing it again. */
export class OverlayMotion {
  readonly dispose = () => this.stop();

  private animation: Animation | undefined;
  private end = Disposable.empty;
  /** How far down the layer was when the finger took hold of it, in px. */
  private caughtAt = 0;

  constructor(
    private readonly layer: HTMLElement,
    private readonly motion: Motion,
  ) {}

  enter(): void {
    this.animate(this.motion.hidden, this.motion.shown, this.motion.enter);
  }

  leave(onHidden: () => void, options = this.motion.leave(this.layer)): void {
    this.animate(this.current, this.motion.hidden, { ...options, fill: 'forwards' });
    // a timer, because a page in the background finishes no animation
    this.end = disposableTimeout(Number(options.duration), onHidden);
  }

  comeBack(options = this.motion.leave(this.layer)): void {
    this.animate(this.current, this.motion.shown, options);
  }

  /** How far down the layer is right now, in px. */
  get offset(): number {
    return new DOMMatrix(getComputedStyle(this.layer).transform).m42;
  }

  /** A finger takes hold of the layer, which may just be springing back from the last one. */
  grab(): void {
    this.caughtAt = this.offset;
    this.stop();
    this.drag(0);
  }

  /** Follows the finger. */
  drag(distance: number): void {
    this.layer.style.transform = `translateY(${Math.max(0, this.caughtAt + distance)}px)`;
  }

  /** The finger has let go too early. */
  springBack(): void {
    this.comeBack({ duration: 200, easing: SLIDE_EASING });
    this.layer.style.transform = '';
  }

  /** The finger has let go; the layer goes on at least as fast, with `speed` in px per ms. */
  throwOut(distance: number, speed: number, onHidden: () => void): void {
    const remainingTime = (this.layer.offsetHeight - this.caughtAt - distance) / speed;
    this.leave(onHidden, { duration: Math.min(remainingTime, LONGEST_SLIDE), easing: SLIDE_EASING });
    this.layer.style.transform = '';
  }

  private get current(): Keyframe {
    const { transform, opacity } = getComputedStyle(this.layer);
    return 'transform' in this.motion.hidden ? { transform } : { opacity };
  }

  private animate(from: Keyframe, to: Keyframe, options: KeyframeAnimationOptions): void {
    this.stop();
    this.animation = this.layer.animate([from, to], options);
  }

  private stop(): void {
    this.end.dispose();
    this.animation?.cancel();
  }
}
