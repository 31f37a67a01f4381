import { createContext, type ReactNode, useContext, useRef, useState } from 'react';

interface Presence {
  /** False while the exit animation plays. */
  readonly show: boolean;
  /** Must be called when the exit animation has ended. */
  readonly onExit: () => void;
}

const PresenceContext = createContext<Presence | undefined>(undefined);

export function usePresence(): Presence {
  const presence = useContext(PresenceContext);
  if (!presence) throw new Error('AnimateContext must be used within a AnimatePresence');
  return presence;
}

/** Keeps removed children in the page until their exit animation has ended. */
export function ExitPresence({ children }: { children: ReactNode }) {
  const last = useRef<ReactNode>(undefined);
  const [isGone, setGone] = useState(true);
  const show = Boolean(children);
  if (show) last.current = children;
  if (show && isGone) setGone(false);
  if (!show && isGone) return null;
  return <PresenceContext value={{ show, onExit: () => setGone(true) }}>{last.current}</PresenceContext>;
}
