import { type MouseEvent, type ReactNode, type Ref, useCallback, useState } from 'react';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import type { Color } from '#ui/theme/color-variable.ts';
import { useDragGesture } from './drag-gesture.ts';
import { useSwipeGroup } from './swipe-group.tsx';
import { SwipeMotion } from './swipe-motion.ts';
import { swipeActionWidth } from './swipe-rules.ts';
import './swipeable-row.css';

export interface SwipeAction {
  backgroundColor: Color;
  /** Renders the action, for example an icon above a word. */
  component: () => ReactNode;
  /**
   * Called when the row has slid out. Call `done(true)` to slide it back. Otherwise it stays out, for rows that are
   * about to be removed.
   */
  onAction: (done: (reset: boolean) => void) => void;
}

interface SwipeableRowProps {
  /** Identifies the row in its `SwipeGroup`. */
  swipeId?: string;
  leftAction?: SwipeAction;
  /** The action that a full swipe runs. */
  rightActionPrimary?: SwipeAction;
  /** A second action, which is ignored if there is no primary one. */
  rightActionSecondary?: SwipeAction;
  children: ReactNode;
}

/** A row with actions that appear when a finger moves it aside. */
export function SwipeableRow(props: SwipeableRowProps) {
  const { swipeId, leftAction, rightActionPrimary, rightActionSecondary, children } = props;
  const [motion] = useState(() => new SwipeMotion());
  // The actions are only rendered after the first touch, which saves three buttons per row in long lists.
  const [wasTouched, setTouched] = useState(false);
  const rightCount = rightActionPrimary ? (rightActionSecondary ? 2 : 1) : 0;
  motion.sides = { hasLeft: !!leftAction, rightCount };

  const close = useCallback(() => motion.isOpen && motion.settle(0), [motion]);
  const closeOtherRows = useSwipeGroup(swipeId, close);

  const run = (action: SwipeAction) => {
    const side = action === leftAction ? 1 : -1;
    motion.slideOut(side, action === rightActionSecondary, () => action.onAction(reset => reset && motion.settle(0)));
  };
  const drag = useDragGesture({
    direction: 'horizontal',
    enabled: isCoarsePointer(),
    onStart: () => {
      motion.startDrag();
      closeOtherRows();
    },
    onMove: ({ offset }) => motion.drag(offset),
    onFinish: ({ isCancel }) => {
      const rest = isCancel ? 0 : motion.findRest();
      const outerAction = rest > 0 ? leftAction : rightActionPrimary;
      if (outerAction && Math.abs(rest) === motion.rowWidth) run(outerAction);
      else motion.settle(rest);
    },
  });

  const closeByTap = (event: MouseEvent) => {
    drag.onClickCapture(event);
    if (!motion.isOpen || event.isPropagationStopped()) return;
    event.stopPropagation();
    motion.settle(0);
  };

  return (
    <div ref={motion.row} className="Mur-SwipeableRow">
      <div ref={motion.track} className="Mur-SwipeTrack Mur-FlexCol">
        {wasTouched && leftAction && (
          <div ref={motion.leftArea} className="Mur-SwipeActions atStart">
            <SwipeActionButton action={leftAction} run={run} ref={motion.leftAction} />
          </div>
        )}
        <div
          {...drag}
          className="Mur-FlexCol flex-1"
          onPointerDownCapture={() => setTouched(true)}
          onClickCapture={closeByTap}
        >
          {children}
        </div>
        {wasTouched && rightActionPrimary && (
          <div ref={motion.rightArea} className="Mur-SwipeActions">
            {rightActionSecondary && <SwipeActionButton action={rightActionSecondary} run={run} />}
            <SwipeActionButton action={rightActionPrimary} run={run} ref={motion.primaryAction} />
          </div>
        )}
      </div>
    </div>
  );
}

interface SwipeActionButtonProps {
  action: SwipeAction;
  run: (action: SwipeAction) => void;
  ref?: Ref<HTMLDivElement>;
}

function SwipeActionButton({ action, run, ref }: SwipeActionButtonProps) {
  return (
    <Flex className="Mur-SwipeAction" innerRef={ref} bg={action.backgroundColor}>
      <FlexCol
        {...getPressableProps({ pointerCallback: () => run(action) })}
        bg="transparentDark"
        width={swipeActionWidth}
        height="full"
        placeItems="center"
      >
        {action.component()}
      </FlexCol>
    </Flex>
  );
}
