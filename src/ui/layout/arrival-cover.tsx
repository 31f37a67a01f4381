import { useEffect, useState } from 'react';
import { ZIndexLayer } from '#ui/theme/tokens.ts';

const LONGEST_ARRIVAL_MS = 300;

/**
 * Blocks presses on its positioned parent while content slides in, because they would hit something other than the
 * member aimed at.
 */
export function ArrivalCover() {
  const [hasArrived, setHasArrived] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The first drawing may take long, and the animation only starts after it.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setHasArrived(true), LONGEST_ARRIVAL_MS);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return !hasArrived && <div style={{ position: 'absolute', inset: 0, zIndex: ZIndexLayer.ABOVE_MODAL }} />;
}
