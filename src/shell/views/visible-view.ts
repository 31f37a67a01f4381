import { createElement, type ReactNode } from 'react';
import type { ViewConfig, ViewState } from '#core/modules/view-config.ts';
import { OverlayViewContext } from './overlay-view-context.ts';
import type { ViewService } from './view-service.ts';

/** "leave" replaces the location and keeps "back" from returning to it. */
export type LocationUpdateMode = 'push' | 'replace' | 'leave';

export interface OpenViewOptions {
  readonly locationUpdateMode?: LocationUpdateMode;
  readonly closeOtherOverlays?: boolean;
  /** If the view isn't visible, only stores the new state for the next time it is opened. */
  readonly keepInBackground?: boolean;
}

/**
 * An open view in a certain state. As long as the state doesn't change, the object and its rendered element stay the
 * same.
 */
export class VisibleView {
  readonly renderedView: { readonly mainView: ReactNode };
  /** The stored part of the state as text, for comparisons. */
  readonly persistedText: string;

  constructor(
    readonly viewConfig: ViewConfig,
    readonly state: ViewState,
    private readonly views: Pick<ViewService, 'openView' | 'openViewAsOverlay' | 'closeView'>,
    /** True if the view is shown as a layer although it has a slot of its own. */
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
