import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { animate } from '#ui/transitions/animate.ts';

interface Motion {
  readonly hidden: Keyframe;
  readonly shown: Keyframe;
  readonly enter: KeyframeAnimationOptions;
  readonly leave: (layer: HTMLElement) => KeyframeAnimationOptions;
}

const SLIDE_EASING = 'cubic-bezier(0.3, 0, 0.8, 0.15)';
const LONGEST_SLIDE = 300;

/** On phones, overlays slide in from below. Elsewhere they fade in. */
export const overlayMotions = {
  slide: {
    hidden: { transform: 'translateY(100%)' },
    shown: { transform: 'none' },
    enter: { duration: 500, easing: 'cubic-bezier(0.05, 0.7, 0.1, 1)' },
    leave: layer => ({ duration: Math.min(layer.offsetHeight, LONGEST_SLIDE), easing: SLIDE_EASING }),
  },
  /** Blocks presses until the layer is visible, because the second press of a double press would hit it. */
  fade: {
    hidden: { opacity: 0, pointerEvents: 'none' },
    shown: { opacity: 1, pointerEvents: 'auto' },
    enter: { duration: 250, easing: 'cubic-bezier(1, 0, 0.8, 1)' },
    leave: () => ({ duration: 250, easing: 'ease' }),
  },
} satisfies Record<string, Motion>;

/** Animates the layer of an overlay without rendering it again. */
export class OverlayMotion {
  readonly dispose = () => this.stop();

  private animation: Animation | undefined;
  private end = Disposable.empty;
  /** Offset of the layer when the finger touched it, in px. */
  private offsetAtTouch = 0;

  constructor(
    private readonly layer: HTMLElement,
    private readonly motion: Motion,
  ) {}

  enter(): void {
    this.animate(this.motion.hidden, this.motion.shown, this.motion.enter);
  }

  leave(onHidden: () => void, options = this.motion.leave(this.layer)): void {
    this.animate(this.current, this.motion.hidden, { ...options, fill: 'forwards' });
    // a timer, because animations don't end while the page is in the background
    this.end = disposableTimeout(Number(options.duration), onHidden);
  }

  comeBack(options = this.motion.leave(this.layer)): void {
    this.animate(this.current, this.motion.shown, options);
  }

  /** The current distance of the layer from its normal position, in px. */
  get offset(): number {
    return new DOMMatrix(getComputedStyle(this.layer).transform).m42;
  }

  /** Called when a finger touches the layer, which may still be moving. */
  grab(): void {
    this.offsetAtTouch = this.offset;
    this.stop();
    this.drag(0);
  }

  /** Moves the layer with the finger. */
  drag(distance: number): void {
    this.layer.style.transform = `translateY(${Math.max(0, this.offsetAtTouch + distance)}px)`;
  }

  /** Returns the layer to its normal position after a drag that was too short. */
  springBack(): void {
    this.comeBack({ duration: 200, easing: SLIDE_EASING });
    this.layer.style.transform = '';
  }

  /** Slides the layer out after a drag, at least at the finger's speed (px per ms). */
  throwOut(distance: number, speed: number, onHidden: () => void): void {
    const remainingTime = (this.layer.offsetHeight - this.offsetAtTouch - distance) / speed;
    this.leave(onHidden, { duration: Math.min(remainingTime, LONGEST_SLIDE), easing: SLIDE_EASING });
    this.layer.style.transform = '';
  }

  private get current(): Keyframe {
    const { transform, opacity } = getComputedStyle(this.layer);
    return 'transform' in this.motion.hidden ? { transform } : { opacity };
  }

  private animate(from: Keyframe, to: Keyframe, options: KeyframeAnimationOptions): void {
    this.stop();
    this.animation = animate(this.layer, [from, to], options);
  }

  private stop(): void {
    this.end.dispose();
    this.animation?.cancel();
  }
}
