import { type ReactNode, useEffect, useState } from 'react';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import './keyboard-place.css';
import { smileyBoxTransition } from './smiley-box-transition.ts';

interface KeyboardPlaceProps {
  height: number;
  isOpen: boolean;
  /** Keeps the children ready below the place, to be lifted at once. */
  isAtHand: boolean;
  /** Whether the page lies behind the place. One that has made room for the keyboard ends above it. */
  isCovered: boolean;
  children: ReactNode;
}

/** The part of the screen where a phone's keyboard stands. */
export function KeyboardPlace({ height, isOpen, isAtHand, isCovered, children }: KeyboardPlaceProps) {
  if (!useLingering(isAtHand)) return null;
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

/** Stays true until something has left with its animation. */
function useLingering(isThere: boolean): boolean {
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    if (isThere) return setLeaving(true);
    const timer = setTimeout(() => setLeaving(false), leavingTime);
    return () => clearTimeout(timer);
  }, [isThere]);
  return isThere || isLeaving;
}
