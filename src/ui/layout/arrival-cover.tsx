import { useEffect, useState } from 'react';
import { ZIndexLayer } from '#ui/theme/tokens.ts';

const LONGEST_ARRIVAL_MS = 300;

/**
 * Takes the presses on its positioned parent while what stands there slides in: they would hit something else than the
 * member has aimed at.
 */
export function ArrivalCover() {
  const [hasArrived, setHasArrived] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasArrived(true), LONGEST_ARRIVAL_MS);
    return () => clearTimeout(timer);
  }, []);
  return !hasArrived && <div style={{ position: 'absolute', inset: 0, zIndex: ZIndexLayer.ABOVE_MODAL }} />;
}
