import type { ReactNode } from 'react';
import './skeleton-pulse.css';

/** Lets a placeholder breathe while its content loads. */
export function SkeletonPulse({ children }: { children: ReactNode }) {
  return <div className="Mur-SkeletonPulse">{children}</div>;
}
