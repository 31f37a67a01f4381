import { action, actionBound, computed, observable } from 'mobx';
import { createElement } from 'react';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { LocationService } from '../location/location-service.ts';
import { $LocationService } from '../service-ids.ts';
import type { OverlayFactory } from './overlay-factory.ts';
import { type OverlayEntry, OverlayHandle, type OverlaySpec } from './overlay-handle.tsx';
import { TextOverlay, type TextOverlayOptions } from './text-overlay.tsx';

/** Provides overlays that aren't opened by code, for example those that are part of the URL. */
export interface OverlayProvider {
  readonly overlays: readonly OverlayEntry[];
}

/** Manages all layers above the views, in the order in which they were opened. */
export class OverlayService {
  static readonly inject = [$LocationService] as const;

  readonly dispose = Disposable.fn();

  /** True while an app of the service shows a layer of its own. */
  @observable accessor isSystemAppOverlayVisible = false;

  private readonly providers = observable.set<OverlayProvider>([], { deep: false });
  private readonly added = observable.set<OverlayHandle>([], { deep: false });

  constructor(locations: LocationService) {
    this.dispose.track(
      watchValue(
        { name: 'Close Overlays on location change' },
        () => locations.currentLocation,
        () => {
          for (const overlay of [...this.added]) if (!overlay.keepOnLocationChange) overlay.dispose();
        },
      ),
    );
  }

  @computed get overlays(): readonly OverlayEntry[] {
    const provided = [...this.providers].flatMap(provider => provider.overlays);
    return [...provided, ...this.added].sort((a, b) => a.addedAt - b.addedAt);
  }

  @computed get isAnyOverlayVisible(): boolean {
    return this.overlays.length > 0 || this.isSystemAppOverlayVisible;
  }

  @action registerOverlayProvider(provider: OverlayProvider): Disposable {
    this.providers.add(provider);
    return { dispose: action('Remove overlay provider', () => this.providers.delete(provider)) };
  }

  @action showOverlay(spec: OverlaySpec): OverlayHandle {
    const overlay = new OverlayHandle(spec);
    this.added.add(overlay);
    overlay.onClosedEvent.one(action('Remove overlay', () => this.added.delete(overlay)));
    return overlay;
  }

  /** Does nothing if an overlay of this kind is already open. */
  showOverlayIfNotVisible<TProps extends object, TData>(factory: OverlayFactory<TProps, TData>, props: TProps) {
    return this.findOverlay(factory.getFilter()) ? undefined : this.showOverlay(factory.create(props));
  }

  showTextOverlay(options: TextOverlayOptions): OverlayHandle {
    return this.showOverlay({ view: createElement(TextOverlay, options) });
  }

  /** Returns the first overlay opened by code whose tag passes the filter. */
  findOverlay<TTag>(filter: (tag: unknown) => tag is TTag) {
    return [...this.added].find((overlay): overlay is OverlayHandle & { readonly tag: TTag } => filter(overlay.tag));
  }

  @actionBound closeAllOverlays(): void {
    for (const overlay of this.overlays) overlay.dispose();
  }
}
