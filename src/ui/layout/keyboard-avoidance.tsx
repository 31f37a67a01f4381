import { type CSSProperties, createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { isIosPlatform } from '#core/environment/platform.ts';
import { isTextInput } from '#core/native/text-input.ts';
import { $KeyboardService, $NativeShell, $ScreenService } from '#core/service-ids.ts';

interface AvoidanceProps {
  enabled?: boolean;
  style?: CSSProperties;
  children: ReactNode;
}

interface MovingProps extends AvoidanceProps {
  /** Moves down instead of up, so that the content stays in place inside a view that moves up. */
  flip?: boolean;
  /** Lets the native app move its own views as well. */
  triggerNativeAnimation?: boolean;
}

type KeyboardAvoidanceProps = ({ type?: 'move' } & MovingProps) | ({ type: 'shrink' } & AvoidanceProps);

/** Keeps content clear of the on-screen keyboard, or of the smiley box in its place. */
export function KeyboardAvoidance(props: KeyboardAvoidanceProps) {
  return props.type === 'shrink' ? <ShrinkKeyboardAvoidanceView {...props} /> : <KeyboardAvoidanceView {...props} />;
}

/** How far the surrounding view has moved up, in px. */
const RaisedContext = createContext(0);

export function KeyboardAvoidanceView({ flip = false, ...props }: MovingProps) {
  return flip ? <StillView {...props} /> : <RaisedView {...props} />;
}

function RaisedView({ enabled = true, triggerNativeAnimation = false, style, children }: MovingProps) {
  const keyboard = useService($KeyboardService);
  const { webviews } = useService($NativeShell);
  const screen = useService($ScreenService);
  const element = useRef<HTMLDivElement>(null);
  // Measures again when the window changes its size, because only narrow windows have a bar at the bottom.
  const isStackedLayout = useReactiveValue(() => screen.isStackedLayout, [screen]);

  const raised = useReactiveValue(() => {
    const { smileyOrKeyboardVisible, showSmileyBox, smileyBoxRecentlyToggled, coveredHeight } = keyboard;
    // With a mouse, the smiley box stays open when the member presses elsewhere.
    const isTyping = showSmileyBox || smileyBoxRecentlyToggled || isTextInput(document.activeElement);
    if (!enabled || !smileyOrKeyboardVisible || !isTyping) return undefined;
    return { keyboardHeight: coveredHeight, safeAreaHeight: getRoomBelow(element.current) };
  }, [keyboard, enabled, isStackedLayout]);

  useEffect(() => {
    if (!triggerNativeAnimation || !isIosPlatform()) return;
    if (raised) webviews.animateUp(raised);
    else webviews.animateDown();
  }, [raised, triggerNativeAnimation, webviews]);

  const distance = raised ? Math.max(0, raised.keyboardHeight - raised.safeAreaHeight - pannedByBrowser()) : 0;
  return (
    <div ref={element} {...moveBy(-distance, style)}>
      <RaisedContext value={distance}>{children}</RaisedContext>
    </div>
  );
}

/**
 * Follows the surrounding view instead of the keyboard. The two might come to different results, because the focus may
 * have moved in the meantime.
 */
function StillView({ enabled = true, style, children }: AvoidanceProps) {
  const distance = use(RaisedContext);
  return <div {...moveBy(enabled ? distance : 0, style)}>{children}</div>;
}

const moveBy = (distance: number, style: CSSProperties | undefined) => ({
  className: `KeyboardAvoidanceView ${isIosPlatform() ? 'ios' : 'android'} ${distance === 0 ? 'down' : 'up'}`,
  style: { '--keyboardHeight': `${distance}px`, ...style } as CSSProperties,
});

/** Reduces the height of the content to the part that the keyboard leaves free. */
function ShrinkKeyboardAvoidanceView({ enabled = true, style, children }: AvoidanceProps) {
  const keyboard = useService($KeyboardService);
  const element = useRef<HTMLDivElement>(null);
  const covered = useReactiveValue(() => {
    const { coveredHeight } = keyboard;
    return enabled && coveredHeight > 0 ? Math.max(0, coveredHeight - getRoomBelow(element.current)) : 0;
  }, [keyboard, enabled]);
  return (
    <div ref={element} className="Mur-FlexCol flex-1 minHeight-0" style={{ paddingBottom: covered, ...style }}>
      {children}
    </div>
  );
}

/**
 * Returns how far the browser has moved the page up for the keyboard. Safari does so, but not always by the whole
 * height. Reading it makes the browser lay out the page, so it is only called while the keyboard is open.
 */
const pannedByBrowser = () => visualViewport?.offsetTop ?? 0;

/**
 * Returns the distance between an element and the lower edge of the page, which includes the navigation bar and the
 * safe area. Uses layout offsets, which ignore running animations.
 */
function getRoomBelow(element: HTMLElement | null): number {
  let bottom = element?.offsetHeight ?? 0;
  for (let box = element; box; box = box.offsetParent as HTMLElement | null) bottom += box.offsetTop;
  return element ? Math.max(0, innerHeight - bottom) : 0;
}
