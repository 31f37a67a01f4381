import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { useReportHeight } from '#ui/layout/measure.tsx';
import { animate } from '#ui/transitions/animate.ts';
import './quote-slide-container.css';

interface QuoteSlideContainerProps {
  onDone: () => void;
  /** Called with the height that covers the area above the input, in px. */
  onHeightChange: (height: number) => void;
  children: (slideOut: () => void) => ReactNode;
}

/** The distance in px by which the content has to be pulled down to close it. */
const THRESHOLD = 100;
const motion = { duration: 200, easing: 'cubic-bezier(0.3, 0, 0.8, 0.15)' };

/** Slides its content up from behind the input, and back when it is closed by its button or pulled down. */
export function QuoteSlideContainer({ onDone, onHeightChange, children }: QuoteSlideContainerProps) {
  const container = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    animate(content.current!, [{ transform: 'translateY(100%)' }, { transform: 'none' }], motion);
  }, []);
  useReportHeight(container, onHeightChange);

  const slideOut = () => {
    const leaving = animate(content.current!, [{}, { transform: 'translateY(100%)' }], { ...motion, fill: 'forwards' });
    leaving.onfinish = onDone;
  };
  const place = (y: number) => {
    content.current!.style.transform = y > 0 ? `translateY(${y}px)` : '';
  };
  const drag = useDragGesture({
    direction: 'vertical',
    onMove: ({ offset }) => place(offset),
    onFinish({ offset, isCancel }) {
      if (!isCancel && offset > THRESHOLD) slideOut();
      else place(0);
    },
  });
  return (
    <div ref={container} className="Mur-QuoteSlideContainer">
      <div ref={content} {...drag}>
        {children(slideOut)}
      </div>
    </div>
  );
}
