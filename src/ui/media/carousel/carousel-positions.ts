/**
 * Slides have the positions 0 to count − 1. An endless carousel has copies of the slides from the other end beyond both
 * ends. So it can move on from the last slide to a copy of the first one, and then switches to the first slide itself
 * without a visible change.
 */
export interface CarouselLayout {
  readonly count: number;
  readonly visibleSlides: number;
  /** Number of copies beyond each end. */
  readonly wrapCount: number;
}

export function layOutCarousel(count: number, visibleSlides: number, isInfinite: boolean): CarouselLayout {
  return { count, visibleSlides, wrapCount: isInfinite && count > 1 ? visibleSlides : 0 };
}

/** Returns the index of the slide that is visible at a position. */
export const findSlide = (position: number, { count }: CarouselLayout) => ((position % count) + count) % count;

/**
 * Returns the position at which a carousel starts. −1 is the last slide. An index that is too high leads to the first
 * one.
 */
export const findStart = (index: number, layout: CarouselLayout) =>
  limitPosition(index < layout.count ? findSlide(index, layout) : 0, layout);

export function limitPosition(position: number, { count, visibleSlides, wrapCount }: CarouselLayout): number {
  return wrapCount > 0 ? position : Math.max(0, Math.min(count - visibleSlides, position));
}

const slideChangeShare = 0.2;

/** Returns by how many slides to move after a drag. */
export function findStepAfterDrag(distance: number, carouselWidth: number): -1 | 0 | 1 {
  if (Math.abs(distance) <= slideChangeShare * carouselWidth) return 0;
  return distance < 0 ? 1 : -1;
}

interface CarouselSlot {
  readonly position: number;
  readonly slide: number;
  readonly isCopy: boolean;
  /** False for slides far from the view, which are only empty frames. */
  readonly hasContent: boolean;
  readonly isVisible: boolean;
}

/** Returns all slides and copies in the order in which they are rendered. */
export function listSlots(position: number, layout: CarouselLayout): CarouselSlot[] {
  const { count, visibleSlides, wrapCount } = layout;
  return Array.from({ length: count + 2 * wrapCount }, (_, slot) => {
    const place = slot - wrapCount;
    const slide = findSlide(place, layout);
    const isCopy = place !== slide;
    return {
      position: place,
      slide,
      isCopy,
      hasContent: isCopy || Math.abs(place - position) <= 2 * visibleSlides,
      isVisible: place >= position && place < position + visibleSlides,
    };
  });
}
