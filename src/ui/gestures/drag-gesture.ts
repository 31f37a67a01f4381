import { useDrag } from '@use-gesture/react';
import { type DragEvent, type MouseEvent, useEffect, useRef } from 'react';
import { textInputs } from '#core/native/text-input.ts';
import { clickByTapAfterFlick } from './tap-after-flick.ts';

/** Distance in px that a pointer must travel before a drag starts. */
const dragThreshold = 10;

export interface DragStart {
  /** Where the pointer was pressed, in window coordinates. */
  readonly sx: number;
  readonly sy: number;
  /** Distance travelled since the press, in px. */
  readonly dx: number;
  readonly dy: number;
  readonly target: Element;
}

interface DragMove {
  /** Distance travelled since the press, in px. */
  readonly dx: number;
  readonly dy: number;
  /**
   * Distance beyond the threshold, along the drag's direction. An element moved by this distance doesn't jump when the
   * drag starts.
   */
  readonly offset: number;
}

export interface DragEnd extends DragMove {
  readonly isCancel: boolean;
  /** Direction of the last movement: −1 is left or up, 1 is right or down. */
  readonly lastDirection: -1 | 0 | 1;
  /** Speed along the drag's direction, in px per ms. 0 if the pointer rested before it was lifted. */
  readonly speed: number;
  /** Time since the press, in ms. */
  readonly duration: number;
}

interface DragOptions {
  direction: 'horizontal' | 'vertical';
  enabled?: boolean;
  /** Called once, when the pointer has passed the threshold. Return false to prevent the drag. */
  canStartDrag?: (start: DragStart) => boolean;
  onStart?: (start: DragStart) => void;
  onMove?: (move: DragMove) => void;
  onFinish?: (end: DragEnd) => void;
}

interface RunningDrag {
  distance: number;
  lastDirection: -1 | 0 | 1;
  readonly allowSelection: () => void;
}

/** The scrolling that is left to the browser. */
const touchActions = { horizontal: 'pan-y', vertical: 'pan-x' } as const;

/** Pointer events already used by an inner drag, so that an outer one ignores them. */
const takenMovements = new WeakSet<Event>();

/**
 * Lets the member drag an element by mouse, pen or finger. Spread the result on the element. Taps, scrolling across the
 * direction and text selection still work. The callbacks run for every movement, so they should write a transform
 * instead of setting a state.
 */
export function useDragGesture({ direction, enabled = true, canStartDrag, onStart, onMove, onFinish }: DragOptions) {
  const axis = direction === 'horizontal' ? 0 : 1;
  const running = useRef<RunningDrag>(undefined);
  const hasJustDragged = useRef(false);

  const begin = (event: PointerEvent, element: Element, start: DragStart) => {
    // Ignores events from React portals, such as an open list of options. They bubble through the component tree,
    // though their elements lie elsewhere.
    if (!element.contains(start.target)) return;
    if (takenMovements.has(event) || isDraggedOtherwise(start.target, event)) return;
    if (axis === 0 && event.pointerType === 'touch' && isInScrolledRow(start.target, element)) return;
    if (canStartDrag?.(start) === false) return;
    takenMovements.add(event);
    element.setPointerCapture(event.pointerId);
    hasJustDragged.current = true;
    const allowSelection = event.pointerType === 'touch' ? () => {} : forbidTextSelection();
    running.current = { distance: 0, lastDirection: 0, allowSelection };
    onStart?.(start);
  };

  const bind = useDrag(
    ({ first, last, event, target, currentTarget, initial: [sx, sy], xy: [x, y], movement, velocity, ...state }) => {
      const [dx, dy] = [x - sx, y - sy];
      if (first) {
        begin(event as PointerEvent, currentTarget as Element, { sx, sy, dx, dy, target: target as Element });
        if (!running.current) state.cancel();
      }
      const drag = running.current;
      if (!drag) return;

      const distance = direction === 'horizontal' ? dx : dy;
      drag.lastDirection = (Math.sign(distance - drag.distance) as -1 | 0 | 1) || drag.lastDirection;
      drag.distance = distance;
      const move = { dx, dy, offset: movement[axis] };
      if (!last) return onMove?.(move);

      running.current = undefined;
      drag.allowSelection();
      requestAnimationFrame(() => {
        hasJustDragged.current = false;
      });
      const isCancel = state.canceled || event.type === 'pointercancel';
      const speed = velocity[axis];
      if (!isCancel && speed > 0 && (event as PointerEvent).pointerType === 'touch') clickByTapAfterFlick();
      onFinish?.({ ...move, isCancel, lastDirection: drag.lastDirection, speed, duration: state.elapsedTime });
    },
    {
      enabled,
      axis: axis === 0 ? 'x' : 'y',
      threshold: dragThreshold,
      axisThreshold: { mouse: dragThreshold, touch: dragThreshold, pen: dragThreshold },
      pointer: { capture: false, keys: false },
    },
  );

  useEffect(() => () => running.current?.allowSelection(), []);

  return {
    ...bind(),
    style: { touchAction: enabled ? touchActions[direction] : undefined },
    /** The browser's own dragging of pictures and links would end the gesture. */
    onDragStart: (event: DragEvent) => enabled && event.preventDefault(),
    onClickCapture: (event: MouseEvent) => {
      if (hasJustDragged.current) event.stopPropagation();
    },
  };
}

/** Whether the pointer does something else here: sliders handle their own drags, and a mouse selects text. */
function isDraggedOtherwise(target: Element, { pointerType }: PointerEvent): boolean {
  const selectsText = pointerType !== 'touch' && target.closest(`${textInputs}, .selectable`);
  return !!selectsText || !!target.closest('[role="slider"]');
}

/**
 * Whether the press began in a horizontally scrollable row, such as a row of chips. There the browser scrolls and
 * cancels the drag.
 */
function isInScrolledRow(pressed: Element, dragged: Element): boolean {
  for (let inner: Element | null = pressed; inner && inner !== dragged; inner = inner.parentElement) {
    if (inner.scrollWidth > inner.clientWidth && /auto|scroll/.test(getComputedStyle(inner).overflowX)) return true;
  }
  return false;
}

function forbidTextSelection(): () => void {
  const rule = document.createElement('style');
  rule.textContent = '* { -webkit-user-select: none !important; user-select: none !important; }';
  document.head.append(rule);
  return () => rule.remove();
}
