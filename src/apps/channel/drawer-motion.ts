import { createRef } from 'react';
import { animate } from '#ui/transitions/animate.ts';

const SLIDE: KeyframeAnimationOptions = { duration: 250, easing: 'cubic-bezier(0.2, 0, 0, 1)' };

/**
 * Moves the drawer, which is attached to the chat's upper edge. Positions are those of its lower edge, in px. Only the
 * transform changes, so that games aren't laid out again.
 */
export class DrawerMotion {
  readonly drawer = createRef<HTMLDivElement>();

  private place = 0;
  private slide: Animation | undefined;

  /** Stops the current transition, and returns the position reached. */
  catch(): number {
    const { current: drawer } = this.drawer;
    if (drawer && this.slide) this.put(new DOMMatrix(getComputedStyle(drawer).transform).m42);
    return this.place;
  }

  put(place: number): void {
    this.slide?.cancel();
    this.slide = undefined;
    this.place = place;
    if (this.drawer.current) this.drawer.current.style.transform = moveTo(place);
  }

  /** Starts from the current position. `onArrival` isn't called if another movement interrupts this one. */
  slideTo(place: number, onArrival: () => void): void {
    const from = this.catch();
    this.put(place);
    if (!this.drawer.current) return;
    const frames = [{ transform: moveTo(from) }, { transform: moveTo(place) }];
    this.slide = animate(this.drawer.current, frames, SLIDE);
    this.slide.addEventListener('finish', () => {
      this.slide = undefined;
      onArrival();
    });
  }

  /** Returns the distance between the chat and the lower edge of the window, in px. */
  getRoomBelow(): number {
    const chat = this.drawer.current?.parentElement?.getBoundingClientRect();
    return chat ? innerHeight - chat.bottom : 0;
  }

  /**
   * Called when a pointer is pressed on the bar. Pauses the transition and keeps the games below from receiving the
   * pointer's events until it is released.
   */
  press(): void {
    const { current: drawer } = this.drawer;
    const { slide } = this;
    slide?.pause();
    drawer?.classList.add('isHeld');
    const release = () => {
      removeEventListener('pointerup', release);
      removeEventListener('pointercancel', release);
      drawer?.classList.remove('isHeld');
      if (slide === this.slide) slide?.play();
    };
    addEventListener('pointerup', release);
    addEventListener('pointercancel', release);
  }
}

const moveTo = (place: number) => `translateY(${place}px)`;
