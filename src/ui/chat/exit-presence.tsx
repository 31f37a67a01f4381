import { createContext, type ReactNode, useContext, useRef, useState } from 'react';

interface Presence {
  /** False while it leaves. */
  readonly show: boolean;
  /** Call it once it has left. */
  readonly onExit: () => void;
}

const PresenceContext = createContext<Presence | undefined>(undefined);

export function usePresence(): Presence {
  const presence = useContext(PresenceContext);
  if (!presence) throw new Error('AnimateContext must be used within a AnimatePresence');
  return presence;
}

/** Goes on showing what was taken away until it has played its end. */
export function ExitPresence({ children }: { children: ReactNode }) {
  const last = useRef<ReactNode>(undefined);
  const [isGone, setGone] = useState(true);
  const show = Boolean(children);
  if (show) last.current = children;
  if (show && isGone) setGone(false);
  if (!show && isGone) return null;
  return <PresenceContext value={{ show, onExit: () => setGone(true) }}>{last.current}</PresenceContext>;
}
