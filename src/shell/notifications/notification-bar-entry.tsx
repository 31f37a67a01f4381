import { useEffect, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { screenWidthRanges } from '#core/screen/screen-classes.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import type { QueuedNotification } from './notification-queue.ts';
import './notification-bar-entry.css';

/** How far to the right a card starts and ends, in px. */
const OUTSIDE_OFFSET = 1000;
const LEAVE_MS = 400;
const SWIPE_MS = 200;
/** The share of its width that a card has to be moved to be dismissed. */
const SWIPE_THRESHOLD = 0.3;

/** The card of one notification. It slides in, and out again when its time is over or the member swipes it away. */
export const NotificationBarEntry = createInjectedComponent(
  {
    name: 'NotificationBarEntry',
    inject: { screen: $ScreenService },
    props: declareProps<{ notification: QueuedNotification }>(),
  },
  function NotificationBarEntry({ screen, notification }) {
    const card = useRef<HTMLDivElement>(null);
    const contentClass = useContentClass('contentLightBg');

    const move = (x: number, duration = 0) => {
      const { style } = card.current!;
      style.transition = `transform ${duration}ms ease-in`;
      style.transform = `translateX(${x}px)`;
    };
    /** Uses a timer instead of `transitionend`, because transitions don't end while the page is in the background. */
    const leave = (x: number, duration: number) => {
      card.current!.inert = true;
      move(x, duration);
      setTimeout(notification.onComponentHidden, duration);
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the notification of a card never changes
    useEffect(() => notification.controller.onClose(() => leave(OUTSIDE_OFFSET, LEAVE_MS)), []);

    const drag = useDragGesture({
      direction: 'horizontal',
      enabled: screen.isStackedLayout,
      onMove: ({ offset }) => move(offset),
      onFinish: ({ offset, isCancel }) => {
        const isThrownOut = !isCancel && Math.abs(offset) > SWIPE_THRESHOLD * card.current!.offsetWidth;
        const windowWidth = screenWidthRanges[screen.screenWidth].max ?? innerWidth;
        if (isThrownOut) leave(Math.sign(offset) * windowWidth, SWIPE_MS);
        else move(0, SWIPE_MS);
      },
    });

    return (
      <div {...drag} ref={card} className={`Mur-NotificationCard ${contentClass}`} role="alert" aria-live="assertive">
        {notification.content}
      </div>
    );
  },
);
