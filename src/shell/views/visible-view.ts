import { createElement, type ReactNode } from 'react';
import type { ViewConfig, ViewState } from '#core/modules/view-config.ts';
import { OverlayViewContext } from './overlay-view-context.ts';
import type { ViewService } from './view-service.ts';

/** After "leave" no way leads back to the location before. */
export type LocationUpdateMode = 'push' | 'replace' | 'leave';

export interface OpenViewOptions {
  readonly locationUpdateMode?: LocationUpdateMode;
  readonly closeOtherOverlays?: boolean;
  /** A view that isn't shown only remembers the new state, for when it is opened next. */
  readonly keepInBackground?: boolean;
}

/** One open view in one state. The same state keeps the same object, and with it the same element. */
export class VisibleView {
  readonly renderedView: { readonly mainView: ReactNode };
  /** What the address keeps of the state, to compare by. */
  readonly persistedText: string;

  constructor(
    readonly viewConfig: ViewConfig,
    readonly state: ViewState,
    private readonly views: Pick<ViewService, 'openView' | 'openViewAsOverlay' | 'closeView'>,
    /** Shown as a layer, though its place is beside or instead of the chat. */
    readonly isLayer = false,
  ) {
    const rendered = viewConfig.render(state);
    this.renderedView = isLayer
      ? { mainView: createElement(OverlayViewContext, { value: { close: () => this.close() } }, rendered.mainView) }
      : rendered;
    this.persistedText = toPersistedText(state);
  }

  get id(): string {
    return this.viewConfig.viewId.id;
  }

  close(): void {
    this.views.closeView(this);
  }

  update(effect: (state: ViewState) => ViewState, options?: OpenViewOptions): void {
    const request = this.viewConfig.viewId.with(effect);
    if (this.isLayer) this.views.openViewAsOverlay(request, options?.locationUpdateMode);
    else this.views.openView(request, options);
  }

  equals(other: VisibleView): boolean {
    return this.id === other.id && this.persistedText === other.persistedText;
  }
}

export const toPersistedText = (state: ViewState): string => JSON.stringify(state.persist());
