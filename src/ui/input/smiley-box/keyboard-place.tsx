import { type ReactNode, useEffect, useState } from 'react';
import { isIosPlatform } from '#core/environment/platform.ts';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import './keyboard-place.css';

interface KeyboardPlaceProps {
  height: number;
  isOpen: boolean;
  /** Mounts the children below the screen's edge, so that they can slide in at once. */
  isMounted: boolean;
  /** Whether the page lies behind the keyboard area. False if the page ends above it. */
  isCovered: boolean;
  children: ReactNode;
}

/** Shows its children in the area of a phone's keyboard. */
export function KeyboardPlace({ height, isOpen, isMounted, isCovered, children }: KeyboardPlaceProps) {
  if (!useDelayedExit(isMounted)) return null;
  return (
    <FullscreenLayer pointerEvents="none">
      <Layer className="backdrop bg-contentBg" height={height} isShown={isCovered} />
      <Layer className="sheet" height={height} isShown={isOpen}>
        {children}
      </Layer>
    </FullscreenLayer>
  );
}

interface LayerProps {
  className: string;
  height: number;
  isShown: boolean;
  children?: ReactNode;
}

function Layer({ className, height, isShown, children }: LayerProps) {
  return (
    <div
      className={`KeyboardPlace ${className}${isShown ? ' shown' : ''}`}
      style={{ height, transition: `all ${smileyBoxTransition(isShown)}` }}
    >
      {children}
    </div>
  );
}

const leavingTime = 300;

/** Stays true until the exit animation has ended. */
function useDelayedExit(isPresent: boolean): boolean {
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    if (isPresent) return setLeaving(true);
    const timer = setTimeout(() => setLeaving(false), leavingTime);
    return () => clearTimeout(timer);
  }, [isPresent]);
  return isPresent || isLeaving;
}

/** Returns a CSS transition that matches the speed of the phone's own keyboard. */
function smileyBoxTransition(isShowing: boolean): string {
  if (isIosPlatform()) return `${isShowing ? 500 : 300}ms cubic-bezier(0.38, 0.7, 0.125, 1)`;
  return `${isShowing ? 300 : 100}ms cubic-bezier(0.05, 0.7, 0.1, 1)`;
}
