import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { isCoarsePointer } from '#ui/layout/hover.ts';
import { titleBarHeight } from '#ui/router/title-bar.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { KeyboardService } from '../keyboard/keyboard-service.ts';
import { $KeyboardService, $ScreenService } from '../service-ids.ts';
import { useOverlayMotion, useSwipeDown } from './use-overlay-motion.ts';

interface OverlayViewProps {
  hide: boolean;
  /** 0 for the lowest of those that are open. */
  stackIndex: number;
  isTopOverlay: boolean;
  isSystemApp: boolean;
  onSwipeDown: () => void;
  /** The overlay has left the screen. */
  onHidden: () => void;
  children: ReactNode;
}

/** Apps keep their own gestures: there, only a strip beside the title takes hold of the overlay. */
const grabStrip = {
  position: 'absolute',
  left: 48,
  top: 0,
  width: 150,
  height: titleBarHeight,
  zIndex: ZIndexLayer.ABOVE_MODAL,
} as const;

/** The frame of a view that lies over the others. */
export const OverlayView = createInjectedComponent(
  {
    name: 'OverlayView',
    inject: { screen: $ScreenService, keyboard: $KeyboardService },
    props: declareProps<OverlayViewProps>(),
  },
  function OverlayView({ screen, keyboard, ...props }) {
    const { hide, isSystemApp, onSwipeDown, onHidden } = props;
    const { isStackedLayout } = screen;
    const layer = useRef<HTMLDivElement>(null);
    const motion = useOverlayMotion(layer, { hide, isStackedLayout, onHidden });
    const grip = useSwipeDown(motion, {
      isEnabled: isStackedLayout,
      startsAnywhere: isSystemApp,
      onSwipedOut: () => {
        onSwipeDown();
        onHidden();
      },
    });
    useKeyboardDismissal(keyboard, layer, hide);
    useEscape(onSwipeDown);
    useReturnOfFocus(keyboard);

    return (
      <FlexCol
        position="absolute"
        inset="none"
        zIndex={ZIndexLayer.OVERLAY + props.stackIndex}
        bg={isStackedLayout || !props.isTopOverlay ? 'transparent' : 'backgroundScrim'}
      >
        <div ref={layer} className="Mur-FlexCol flex-1 position-relative minHeight-0" {...(isSystemApp ? {} : grip)}>
          {props.children}
          {isSystemApp && isStackedLayout && <div {...grip} style={{ ...grip.style, ...grabStrip }} />}
        </div>
      </FlexCol>
    );
  },
);

/**
 * Coming and going both take the keyboard away; once more for an input that takes the focus as it appears.
 * Whoever types in another layer isn't disturbed by one that leaves.
 */
function useKeyboardDismissal(keyboard: KeyboardService, layer: RefObject<HTMLElement | null>, hide: boolean): void {
  useEffect(() => {
    const dismiss = () => {
      if (!hide || isFocusFree() || layer.current?.contains(document.activeElement)) keyboard.dismissKeyboard();
    };
    dismiss();
    const timer = setTimeout(dismiss);
    return () => clearTimeout(timer);
  }, [keyboard, layer, hide]);
}

const isFocusFree = () => !document.activeElement || document.activeElement === document.body;

function useEscape(close: () => void): void {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape') close();
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => handleKey(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
}

/** On a touch screen the focus would open the keyboard. */
function useReturnOfFocus(keyboard: KeyboardService): void {
  useEffect(() => {
    const input = keyboard.focusable;
    return () => {
      if (!isCoarsePointer() && isFocusFree()) input?.focus();
    };
  }, [keyboard]);
}
