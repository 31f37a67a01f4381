import type { ComponentChildren } from 'preact';
import type { PictureRecord } from './configuration.ts';

/** A field with a picture in front of it. */
export function IconRow({ icon, children }: { icon?: PictureRecord; children: ComponentChildren }) {
  return (
    <div class="icon-row">
      {icon?.filename && <img src={icon.filename} height="32" alt="" />}
      {children}
    </div>
  );
}
