import { useDrag } from '@use-gesture/react';
import { type DragEvent, type MouseEvent, useEffect, useRef } from 'react';
import { textInputs } from '#core/native/text-input.ts';
import { clickByTapAfterFlick } from './tap-after-flick.ts';

/** How far a pointer travels before it drags. */
const dragThreshold = 10;

export interface DragStart {
  /** Where on the page the pointer was pressed. */
  readonly sx: number;
  readonly sy: number;
  /** How far it has come since. */
  readonly dx: number;
  readonly dy: number;
  readonly target: Element;
}

interface DragMove {
  /** Since the press. */
  readonly dx: number;
  readonly dy: number;
  /** Beyond the threshold, along the drag's direction: what follows the pointer by this much doesn't jump. */
  readonly offset: number;
}

export interface DragEnd extends DragMove {
  readonly isCancel: boolean;
  /** Of the last movement along the drag's direction: −1 to the left or up, 1 to the right or down. */
  readonly lastDirection: -1 | 0 | 1;
  /** Along the drag's direction, in px per ms. A pointer that rested before it was lifted has none. */
  readonly speed: number;
  /** Since the press, in ms. */
  readonly duration: number;
}

interface DragOptions {
  direction: 'horizontal' | 'vertical';
  enabled?: boolean;
  /** Asked once, when the pointer has passed the threshold. */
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

/** What is left to the browser. */
const touchActions = { horizontal: 'pan-y', vertical: 'pan-x' } as const;

/** Of two drags around each other, the inner one takes the movement. */
const takenMovements = new WeakSet<Event>();

/**
 * Drags a plain page element by mouse, pen or finger: spread the result on it. Taps, scrolling across the direction and
 * the selecting of text stay as they are. Callbacks run per movement, so let them write a transform, not a state.
 */
export function useDragGesture({ direction, enabled = true, canStartDrag, onStart, onMove, onFinish }: DragOptions) {
  const axis = direction === 'horizontal' ? 0 : 1;
  const running = useRef<RunningDrag>(undefined);
  const hasJustDragged = useRef(false);

  const begin = (event: PointerEvent, element: Element, start: DragStart) => {
    // A list of options that was opened from here reports here, too, though it lies over the page.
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
    /** The browser's own dragging of pictures and links would end ours. */
    onDragStart: (event: DragEvent) => enabled && event.preventDefault(),
    onClickCapture: (event: MouseEvent) => {
      if (hasJustDragged.current) event.stopPropagation();
    },
  };
}

/** Sliders have a drag of their own; a mouse in a text selects it. */
function isDraggedOtherwise(target: Element, { pointerType }: PointerEvent): boolean {
  const selectsText = pointerType !== 'touch' && target.closest(`${textInputs}, .selectable`);
  return !!selectsText || !!target.closest('[role="slider"]');
}

/** A row of chips inside, say: the browser scrolls it and takes the finger away from a drag. */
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
