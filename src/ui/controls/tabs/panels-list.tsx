import {
  Children,
  type CSSProperties,
  isValidElement,
  type ReactNode,
  type TransitionEvent,
  useEffect,
  useRef,
} from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { PanelSlide } from './panel-slide.ts';
import { PositionContext, useTabsContext } from './tabs-context.ts';

/** Shows the panels side by side. They slide when another tab becomes active, and follow a horizontal drag. */
export function PanelsList({ children }: { children: ReactNode }) {
  const manager = useTabsContext();
  const row = useRef<HTMLDivElement>(null);
  const panels = Children.toArray(children).filter(isValidElement);
  manager.panelCount = panels.length;

  const slide = useRef<PanelSlide>(undefined);
  useEffect(() => {
    if (!row.current) return;
    slide.current = new PanelSlide(manager, row.current);
    return () => slide.current?.dispose();
  }, [manager]);

  const drag = useDragGesture({
    direction: 'horizontal',
    canStartDrag: ({ dx }) => slide.current?.hasNeighbour(dx) ?? false,
    onStart: () => slide.current?.startDrag(),
    onMove: ({ offset }) => slide.current?.drag(offset),
    onFinish: end => slide.current?.release(end),
  });

  return (
    <div {...drag} className="Mur-Panels">
      <div
        ref={row}
        className="Mur-PanelsList"
        style={{ '--translateX': `${manager.activeIndex * -100}%` } as CSSProperties}
        onTransitionEnd={(event: TransitionEvent) => event.target === row.current && manager.animationDone()}
      >
        {panels.map((panel, index) => (
          <PositionContext key={panel.key} value={index}>
            {panel}
          </PositionContext>
        ))}
      </div>
    </div>
  );
}
