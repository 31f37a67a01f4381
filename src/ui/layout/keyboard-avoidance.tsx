import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { isIosPlatform } from '#core/environment/platform.ts';
import { isTextInput } from '#core/native/text-input.ts';
import { $KeyboardService, $NativeShell } from '#core/service-ids.ts';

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

export function KeyboardAvoidanceView(props: MovingProps) {
  const { enabled = true, flip = false, triggerNativeAnimation = false, style, children } = props;
  const keyboard = useService($KeyboardService);
  const { webviews } = useService($NativeShell);
  const element = useRef<HTMLDivElement>(null);

  const raised = useReactiveValue(() => {
    const { smileyOrKeyboardVisible, smileyBoxRecentlyToggled, coveredHeight } = keyboard;
    const isTyping = smileyBoxRecentlyToggled || isTextInput(document.activeElement);
    if (!enabled || !smileyOrKeyboardVisible || !isTyping) return undefined;
    return {
      keyboardHeight: coveredHeight,
      safeAreaHeight: getRoomBelow(flip ? findViewAround(element.current) : element.current),
    };
  }, [keyboard, enabled, flip]);

  useEffect(() => {
    if (!triggerNativeAnimation || !isIosPlatform()) return;
    if (raised) webviews.animateUp(raised);
    else webviews.animateDown();
  }, [raised, triggerNativeAnimation, webviews]);

  const distance = raised ? Math.max(0, raised.keyboardHeight - raised.safeAreaHeight - pannedByBrowser()) : 0;
  const variables = { '--keyboardHeight': `${flip ? distance : -distance}px` };
  const motion = `${isIosPlatform() ? 'ios' : 'android'} ${raised ? 'up' : 'down'}`;
  return (
    <div ref={element} className={`KeyboardAvoidanceView ${motion}`} style={{ ...variables, ...style }}>
      {children}
    </div>
  );
}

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

const findViewAround = (element: HTMLElement | null) =>
  element?.parentElement?.closest<HTMLElement>('.KeyboardAvoidanceView') ?? element;

/**
 * Returns the distance between an element and the lower edge of the page, which includes the navigation bar and the
 * safe area. Uses layout offsets, which ignore running animations.
 */
function getRoomBelow(element: HTMLElement | null): number {
  let bottom = element?.offsetHeight ?? 0;
  for (let box = element; box; box = box.offsetParent as HTMLElement | null) bottom += box.offsetTop;
  return element ? Math.max(0, innerHeight - bottom) : 0;
}
