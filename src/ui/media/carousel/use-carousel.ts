import { useLayoutEffect, useState } from 'react';
import { CarouselMotion } from './carousel-motion.ts';
import { findSlide, findStart, layOutCarousel, limitPosition } from './carousel-positions.ts';

interface CarouselOptions {
  count: number;
  visibleSlides?: number;
  isInfinite?: boolean;
  isEnabled?: boolean;
  initialIndex?: number;
  onChange?: (index: number) => void;
}

export type CarouselState = ReturnType<typeof useCarousel>;

/**
 * Keeps the position of a carousel and returns the functions that change it. Renders once per step, not during
 * animations.
 */
export function useCarousel(options: CarouselOptions) {
  const { count, visibleSlides = 1, isInfinite = true, isEnabled = true, initialIndex = 0, onChange } = options;
  const layout = layOutCarousel(count, visibleSlides, isInfinite);
  const { wrapCount } = layout;
  const [position, setPosition] = useState(() => findStart(initialIndex, layout));
  const [motion] = useState(() => new CarouselMotion(position));
  motion.layout = layout;
  motion.onPositionChange = next => {
    setPosition(next);
    const slide = findSlide(next, layout);
    if (slide !== findSlide(position, layout)) onChange?.(slide);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the position of the track depends on these values
  useLayoutEffect(() => motion.place(), [motion, count, visibleSlides, wrapCount]);

  const go = (steps: number) => {
    motion.grab();
    motion.move(steps);
  };
  return {
    motion,
    layout,
    position,
    canMove: isEnabled && count > 1,
    canGoBack: limitPosition(position - 1, layout) !== position,
    canGoForward: limitPosition(position + 1, layout) !== position,
    goBack: () => go(-1),
    goForward: () => go(1),
  };
}
