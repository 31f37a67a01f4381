import type { ReactNode } from 'react';
import './skeleton-pulse.css';

/** Makes a placeholder pulse while its content loads. */
export function SkeletonPulse({ children }: { children: ReactNode }) {
  return <div className="Mur-SkeletonPulse">{children}</div>;
}
