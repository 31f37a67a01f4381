import { createRef } from 'react';
import { animate } from '#ui/transitions/animate.ts';
import { type CarouselLayout, findSlide, findStart, findStepAfterDrag, limitPosition } from './carousel-positions.ts';

const springMs = 300;
const springSteps = 24;

/** The remaining share of the distance at each step, for a spring that doesn't bounce. */
const springCurve = Array.from({ length: springSteps + 1 }, (_, step) => {
  const time = (8 * step) / springSteps;
  return step === springSteps ? 0 : (1 + time) * Math.exp(-time);
});

/** Moves the track of a carousel by a single transform, both under the finger and with a spring animation. */
export class CarouselMotion {
  readonly track = createRef<HTMLDivElement>();
  layout: CarouselLayout = { count: 1, visibleSlides: 1, wrapCount: 0 };
  /** Called for every new position, also when a copy is replaced by the real slide. */
  onPositionChange: (position: number) => void = () => {};
  private spring: Animation | undefined;
  /** Distance between the track and its resting position, in px. */
  private pulled = 0;

  constructor(private position: number) {}

  get slideWidth(): number {
    return (this.track.current?.offsetWidth ?? 0) / this.layout.visibleSlides;
  }

  /**
   * Moves the track to its resting position without an animation. Falls back to the first slide if the current one no
   * longer exists.
   */
  place(): void {
    this.spring?.cancel();
    this.spring = undefined;
    this.setPosition(findStart(this.position, this.layout));
    this.write(0);
  }

  /** Starts a drag from the track's current position, even during an animation. */
  grab(): void {
    const track = this.track.current;
    if (!track) return;
    if (this.spring) this.pulled = new DOMMatrix(getComputedStyle(track).transform).m41 - this.findRest();
    this.spring?.cancel();
    this.spring = undefined;
    this.leaveCopy();
    this.write(this.pulled);
  }

  drag(distance: number): void {
    if (this.track.current) this.track.current.style.transform = this.translate(this.pulled + distance);
  }

  release(distance: number): void {
    this.pulled += distance;
    this.move(findStepAfterDrag(distance, this.track.current?.offsetWidth ?? 0));
  }

  /** Moves by a number of slides with a spring animation, starting at the current position. */
  move(steps: number): void {
    const next = limitPosition(this.position + steps, this.layout);
    this.pulled += (next - this.position) * this.slideWidth;
    this.setPosition(next);

    const from = this.pulled;
    this.write(0);
    if (!this.track.current) return;
    const frames = { transform: springCurve.map(left => this.translate(from * left)) };
    this.spring = animate(this.track.current, frames, { duration: springMs });
    this.spring.addEventListener('finish', () => {
      this.spring = undefined;
      this.leaveCopy();
      this.write(0);
    });
  }

  /** Moves from a copy to the slide that it shows. Both look the same, so the change is invisible. */
  private leaveCopy(): void {
    this.setPosition(findSlide(this.position, this.layout));
  }

  private setPosition(position: number): void {
    if (position === this.position) return;
    this.position = position;
    this.onPositionChange(position);
  }

  private write(pulled: number): void {
    this.pulled = pulled;
    if (this.track.current) this.track.current.style.transform = this.translate(pulled);
  }

  /** Uses percentages of the track's width, so that the position stays right after a resize. */
  private translate(pulled: number): string {
    const { visibleSlides, wrapCount } = this.layout;
    return `translateX(calc(${(-100 * (this.position + wrapCount)) / visibleSlides}% + ${pulled}px))`;
  }

  private findRest(): number {
    return -(this.position + this.layout.wrapCount) * this.slideWidth;
  }
}
