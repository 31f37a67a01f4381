import type { CSSProperties, ReactNode } from 'react';
import type { ViewId } from './view-id.ts';

/** The part of a view's state that is stored in the URL and the history. */
export interface PersistedViewState {
  /** Added to the URL after the name of the view. */
  readonly pathItems: readonly string[];
  /** Stored in the browser's history, so it must be plain data. */
  readonly state?: unknown;
}

/** The state of a view. It is immutable, and methods must return the same object if nothing changes. */
export interface ViewState {
  persist(): PersistedViewState;
  /** Returns the state for opening the view from the navigation bar or the menu. */
  onOpenByNav?(): ViewState;
  onOpenByMenu?(): ViewState;
  /** Returns the state after the entry of the open view has been pressed again. */
  withOnlyRootViewOpened?(): ViewState;
}

export class EmptyViewState implements ViewState {
  persist(): PersistedViewState {
    return { pathItems: [] };
  }
}

export const ViewPosition = { Side: 0, Main: 1, Overlay: 2 } as const;
export type ViewPosition = (typeof ViewPosition)[keyof typeof ViewPosition];

/** Size classes of the window. "XS" and "S" only have room for one column. */
export type ScreenWidth = 'XS' | 'S' | 'M' | 'L' | 'XL';
export type ScreenHeight = 'XS' | 'S' | 'L' | 'XL';

export interface ViewConfig<TState extends ViewState = ViewState> {
  readonly viewId: ViewId<TState>;
  readonly position: ViewPosition;
  /** Called without path items and state for the default state. */
  loadState(persisted: PersistedViewState): TState;
  render(state: TState): { readonly mainView: ReactNode };

  /**
   * If set, the view stays mounted in the background after it was first shown. The number determines its order there.
   */
  readonly persistIndex?: number;
  /** Mounts the view in the background right after the login. */
  readonly autostartInBackground?: boolean;
  /** Whether the view fills an empty slot. If there are several, the one with the highest priority is used. */
  isDefault?(): boolean;
  readonly isDefaultPriority?: number;
  readonly requiredScreenWidths?: readonly ScreenWidth[];
  /** Returns the view that replaces this one when it is closed. */
  getParentViewId?(state: TState): ViewId;
  /** In wide windows, shows the deeper screens next to the first one. */
  readonly useSplitView?: boolean;
  readonly splitViewPlaceholder?: ReactNode;
  /** If a screen is already open further down, moves it to the top instead of opening it again. */
  readonly reuseEqualRoutes?: boolean;
  getOverrideStyles?(shown: {
    readonly viewState: TState;
    readonly width: ScreenWidth;
    readonly height: ScreenHeight;
  }): CSSProperties;
  /** Excludes the view when the member goes back. */
  readonly preventStoringAsLastId?: boolean;
  /** True if the view contains an app of the service, which handles gestures itself. */
  readonly isSystemApp?: boolean;
  /** True if closing the view ends its content, so that "back" must not open it again. */
  readonly endsWhenClosed?: boolean;
  /** Allows several overlays of the view with different states. */
  readonly allowMultipleOverlays?: boolean;
  /** Notifications with this key aren't shown while the view is visible. */
  readonly notificationAssociationKey?: string;
}

export interface ViewRegistry {
  registerView<TState extends ViewState>(config: ViewConfig<TState>): void;
}

/** Registers the views of a feature. */
export interface ViewProvider {
  registerViews(registry: ViewRegistry): void;
}
