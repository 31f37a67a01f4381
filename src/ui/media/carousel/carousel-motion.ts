import { createRef } from 'react';
import { type CarouselLayout, findSlide, findStart, findStepAfterDrag, limitPosition } from './carousel-positions.ts';

const springMs = 300;
const springSteps = 24;

/** What is left of the way at each step: a spring without bounce, pulled tight enough to be at rest at the end. */
const springCurve = Array.from({ length: springSteps + 1 }, (_, step) => {
  const time = (8 * step) / springSteps;
  return step === springSteps ? 0 : (1 + time) * Math.exp(-time);
});

/** Moves a carousel's track by one transform: under the finger, and by a spring to where it comes to rest. */
export class CarouselMotion {
  readonly track = createRef<HTMLDivElement>();
  layout: CarouselLayout = { count: 1, visibleSlides: 1, wrapCount: 0 };
  /** Hears of every new position, also of the unseen change from a copy to its slide. */
  onPositionChange: (position: number) => void = () => {};
  private spring: Animation | undefined;
  /** How far the track is from where it rests, in px. */
  private pulled = 0;

  constructor(private position: number) {}

  get slideWidth(): number {
    return (this.track.current?.offsetWidth ?? 0) / this.layout.visibleSlides;
  }

  /** Puts the track where it rests, at once. The slide that was shown may be gone. */
  place(): void {
    this.spring?.cancel();
    this.spring = undefined;
    this.setPosition(findStart(this.position, this.layout));
    this.write(0);
  }

  /** Takes the track up where it is, even while it is still moving. */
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

  /** Springs some slides further, starting from wherever the track is. */
  move(steps: number): void {
    const next = limitPosition(this.position + steps, this.layout);
    this.pulled += (next - this.position) * this.slideWidth;
    this.setPosition(next);

    const from = this.pulled;
    this.write(0);
    this.spring = this.track.current?.animate(
      { transform: springCurve.map(left => this.translate(from * left)) },
      springMs,
    );
    this.spring?.addEventListener('finish', () => {
      this.spring = undefined;
      this.leaveCopy();
      this.write(0);
    });
  }

  /** A copy looks like its slide, so nobody sees the change. */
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

  /** In shares of the track's width, so that a resize needs nobody. */
  private translate(pulled: number): string {
    const { visibleSlides, wrapCount } = this.layout;
    return `translateX(calc(${(-100 * (this.position + wrapCount)) / visibleSlides}% + ${pulled}px))`;
  }

  private findRest(): number {
    return -(this.position + this.layout.wrapCount) * this.slideWidth;
  }
}
