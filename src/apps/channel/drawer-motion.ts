import { createRef } from 'react';

const SLIDE: KeyframeAnimationOptions = { duration: 250, easing: 'cubic-bezier(0.2, 0, 0, 1)' };

/**
 * Moves the drawer, which hangs from the chat's upper edge. Its place is that of its lower edge, in px. While it moves,
 * only its transform changes: no game is laid out anew.
 */
export class DrawerMotion {
  readonly drawer = createRef<HTMLDivElement>();

  private place = 0;
  private slide: Animation | undefined;

  /** Stops it where it is just now, and tells where that is. */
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

  /** From wherever it is. What has to wait for its arrival isn't told when something else moves it meanwhile. */
  slideTo(place: number, onArrival: () => void): void {
    const from = this.catch();
    this.put(place);
    const slide = this.drawer.current?.animate([{ transform: moveTo(from) }, { transform: moveTo(place) }], SLIDE);
    this.slide = slide;
    slide?.addEventListener('finish', () => {
      this.slide = undefined;
      onArrival();
    });
  }

  /**
   * A pointer rests on the bar, and may yet pull it: until it lets go, no game below gets to see it. What moves waits.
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
