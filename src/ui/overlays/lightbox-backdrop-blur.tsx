import type { ReactNode } from 'react';
import './lightbox-backdrop-blur.css';

/** Blurs the area behind a picture. */
export function LightboxBackdropBlur({ enabled, children }: { enabled: boolean; children: ReactNode }) {
  return enabled ? <div className="Mur-LightboxBackdrop content-is-dark">{children}</div> : children;
}
