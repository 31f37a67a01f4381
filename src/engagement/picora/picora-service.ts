/*
 * Wraps the game's view in a late component, so its module is imported on demand and not with this
 * service.
 */
import type { ComponentType } from 'react';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';

/** Provides the game's screens. */
export class PicoraService {
  readonly PicoraView: ComponentType = createLateComponent(
    async () => (await import('./picora-view.tsx')).PicoraView,
    ScreenPlaceholder,
  );
}
