import type { ReactNode } from 'react';
import { usePresence } from '#ui/chat/exit-presence.tsx';
import './action-sheet.css';

/** Slides in from below, and out again before its `ExitPresence` lets it go. */
export function ActionSheet({ children }: { children: ReactNode }) {
  const { show, onExit } = usePresence();
  return (
    <div className={`ActionSheet${show ? '' : ' ActionSheet--hide'}`} onAnimationEnd={show ? undefined : onExit}>
      {children}
    </div>
  );
}
