import { type ReactNode, useEffect, useRef, useState } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { Box } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { ActiveMentorStatus } from '../service-ids.ts';
import { AnimatedProgressBar } from './animated-progress-bar.tsx';
import './bars.css';

export const mentorBarHeight = 48;
const minifiedMentorBarHeight = 6;

/** How long a newly opened conversation shows the full bar before it collapses, in ms. */
const COLLAPSE_DELAY = 2000;

interface MentorBarExtendableProps {
  mentorBarExtended: boolean;
  activeStatus: ActiveMentorStatus;
  children: ReactNode;
}

/** Shows the full bar, or only a thin progress line for mentors who prefer that. */
export function MentorBarExtendable({ mentorBarExtended, activeStatus, children }: MentorBarExtendableProps) {
  const isExtended = useDelayedAtFirst(mentorBarExtended);
  return (
    <>
      <CollapsingBar isOpen={isExtended} height={mentorBarHeight}>
        {children}
      </CollapsingBar>
      <CollapsingBar isOpen={!isExtended} height={minifiedMentorBarHeight}>
        <AnimatedProgressBar
          value={activeStatus.mentorPoints}
          maxValue={activeStatus.mentorLevelBoundary}
          prevMaxValue={activeStatus.previousMentorLevelBoundary}
          minified
        />
      </CollapsingBar>
    </>
  );
}

/** Returns true until the first delay is over, then follows `wanted` immediately. */
function useDelayedAtFirst(wanted: boolean): boolean {
  const [shown, setShown] = useState(true);
  const isFirst = useRef(true);
  useEffect(() => {
    const timer = disposableTimeout(isFirst.current ? COLLAPSE_DELAY : 0, () => {
      isFirst.current = false;
      setShown(wanted);
    });
    return () => timer.dispose();
  }, [wanted]);
  return shown;
}

function CollapsingBar({ isOpen, height, children }: { isOpen: boolean; height: number; children: ReactNode }) {
  return (
    <Box
      className={isOpen ? 'Mur-CollapsingBar open' : 'Mur-CollapsingBar'}
      bg="contentLightBg"
      shadow="Shadow2"
      zIndex={ZIndexLayer.BELOW_TITLE_BAR}
      style={{ height: isOpen ? height : 0 }}
    >
      {children}
    </Box>
  );
}
