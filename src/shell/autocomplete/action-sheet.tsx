import type { ReactNode } from 'react';
import { usePresence } from '#ui/chat/exit-presence.tsx';
import './action-sheet.css';

/** A sheet that slides in from below. When its `ExitPresence` removes it, it slides out again. */
export function ActionSheet({ children }: { children: ReactNode }) {
  const { show, onExit } = usePresence();
  return (
    <div className={`ActionSheet${show ? '' : ' ActionSheet--hide'}`} onAnimationEnd={show ? undefined : onExit}>
      {children}
    </div>
  );
}
