/**
 * Slides stand at 0 to count − 1. An endless carousel has copies of the other end's slides beyond both ends, so that it
 * can move on from the last slide to a copy of the first; it then goes over to the first one unseen.
 */
export interface CarouselLayout {
  readonly count: number;
  readonly visibleSlides: number;
  /** How many copies stand beyond each end. */
  readonly wrapCount: number;
}

export function layOutCarousel(count: number, visibleSlides: number, isInfinite: boolean): CarouselLayout {
  return { count, visibleSlides, wrapCount: isInfinite && count > 1 ? visibleSlides : 0 };
}

/** The slide that is seen at a position. */
export const findSlide = (position: number, { count }: CarouselLayout) => ((position % count) + count) % count;

/** Where a carousel starts; −1 is the last slide, and one that doesn't exist the first. */
export const findStart = (index: number, layout: CarouselLayout) =>
  limitPosition(index < layout.count ? findSlide(index, layout) : 0, layout);

export function limitPosition(position: number, { count, visibleSlides, wrapCount }: CarouselLayout): number {
  return wrapCount > 0 ? position : Math.max(0, Math.min(count - visibleSlides, position));
}

const slideChangeShare = 0.2;

/** How many slides further a drag leads. */
export function findStepAfterDrag(distance: number, carouselWidth: number): -1 | 0 | 1 {
  if (Math.abs(distance) <= slideChangeShare * carouselWidth) return 0;
  return distance < 0 ? 1 : -1;
}

interface CarouselSlot {
  readonly position: number;
  readonly slide: number;
  readonly isCopy: boolean;
  /** Slides far from the view are only frames of their width. */
  readonly hasContent: boolean;
  readonly isVisible: boolean;
}

/** All slides and copies in the order in which they stand. */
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
