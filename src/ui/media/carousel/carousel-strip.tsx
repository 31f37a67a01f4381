import type { Key, ReactNode } from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { listSlots } from './carousel-positions.ts';
import type { CarouselState } from './use-carousel.ts';
import './carousel.css';

interface CarouselStripProps {
  carousel: CarouselState;
  getKey: (slide: number) => Key | null | undefined;
  renderSlide: (slide: number) => ReactNode;
  /** Buttons over or beside the slides. A drag may also begin on them. */
  children?: ReactNode;
}

/** A draggable row of slides. Slides outside the view can't be focused. */
export function CarouselStrip({ carousel, getKey, renderSlide, children }: CarouselStripProps) {
  const { motion, layout, position, canMove } = carousel;
  const drag = useDragGesture({
    direction: 'horizontal',
    enabled: canMove,
    onStart: () => motion.grab(),
    onMove: ({ offset }) => motion.drag(offset),
    onFinish: ({ offset, isCancel }) => motion.release(isCancel ? 0 : offset),
  });

  return (
    <div {...drag} className="Mur-CarouselStrip">
      <div ref={motion.track} className="Mur-CarouselTrack">
        {listSlots(position, layout).map(slot => (
          <div
            key={slot.isCopy ? `wrap${slot.position}` : getKey(slot.slide)}
            className="Mur-CarouselSlot"
            style={{ flexBasis: `${100 / layout.visibleSlides}%` }}
            inert={!slot.isVisible}
          >
            {slot.hasContent && renderSlide(slot.slide)}
          </div>
        ))}
      </div>
      {children}
    </div>
  );
}
