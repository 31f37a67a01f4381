import { createContext, type ReactNode } from 'react';
import { keepFocus } from '#ui/input/keep-focus.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { ExitPresence, usePresence } from './exit-presence.tsx';
import './jump-badge.css';

/** Whether the jump badge lies on a dark surface. */
export const DarkParentContext = createContext(false);

interface JumpBadgeContainerProps {
  isDarkParent: boolean;
  /** At most one `FloatingBlurActionBar`. */
  children: ReactNode;
}

/** Shows a jump badge at the lower edge of a history and animates it in and out. */
export function JumpBadgeContainer({ isDarkParent, children }: JumpBadgeContainerProps) {
  return (
    <DarkParentContext value={isDarkParent}>
      <ExitPresence>{children && <JumpBadge>{children}</JumpBadge>}</ExitPresence>
    </DarkParentContext>
  );
}

function JumpBadge({ children }: { children: ReactNode }) {
  const { show, onExit } = usePresence();
  return (
    <div
      {...keepFocus}
      className={`Mur-JumpBadge${show ? '' : ' isLeaving'}`}
      style={{ zIndex: ZIndexLayer.HIGHEST_CONTENT }}
      onAnimationEnd={show ? undefined : onExit}
    >
      {children}
    </div>
  );
}
