import type { CSSProperties, ReactNode } from 'react';
import type { ViewId } from './view-id.ts';

/** What the address keeps of a view. */
export interface PersistedViewState {
  /** Follow the view's name in the path. */
  readonly pathItems: readonly string[];
  /** Kept beside the path; plain data, since it goes through the browser's history. */
  readonly state?: unknown;
}

/** States are immutable: a change that changes nothing gives back the same object. */
export interface ViewState {
  persist(): PersistedViewState;
  /** The state to show when the member comes by the navigation bar, or by the menu. */
  onOpenByNav?(): ViewState;
  onOpenByMenu?(): ViewState;
  /** The state to show when the entry of the open view is pressed again. */
  withOnlyRootViewOpened?(): ViewState;
}

export class EmptyViewState implements ViewState {
  persist(): PersistedViewState {
    return { pathItems: [] };
  }
}

export const ViewPosition = { Side: 0, Main: 1, Overlay: 2 } as const;
export type ViewPosition = (typeof ViewPosition)[keyof typeof ViewPosition];

/** Classes of the window's width and height; XS and S have room for one column. */
export type ScreenWidth = 'XS' | 'S' | 'M' | 'L' | 'XL';
export type ScreenHeight = 'XS' | 'S' | 'L' | 'XL';

/** What a feature says about one of its views. */
export interface ViewConfig<TState extends ViewState = ViewState> {
  readonly viewId: ViewId<TState>;
  readonly position: ViewPosition;
  /** Also called with nothing at all, for the view's default state. */
  loadState(persisted: PersistedViewState): TState;
  render(state: TState): { readonly mainView: ReactNode };

  /** Once shown, the view stays mounted behind the others; the number orders such views within their slot. */
  readonly persistIndex?: number;
  /** The view is mounted behind the others right after login. */
  readonly autostartInBackground?: boolean;
  /** Whether the view fills a slot that is empty; the highest priority goes first. */
  isDefault?(): boolean;
  readonly isDefaultPriority?: number;
  readonly requiredScreenWidths?: readonly ScreenWidth[];
  /** The view to open in its place when this one is closed. */
  getParentViewId?(state: TState): ViewId;
  /** On wide screens the view's deeper screens stand beside its first one. */
  readonly useSplitView?: boolean;
  readonly splitViewPlaceholder?: ReactNode;
  /** Opening a screen that is already on the view's stack brings it to the top. */
  readonly reuseEqualRoutes?: boolean;
  getOverrideStyles?(shown: {
    readonly viewState: TState;
    readonly width: ScreenWidth;
    readonly height: ScreenHeight;
  }): CSSProperties;
  /** Going back never leads to this view. */
  readonly preventStoringAsLastId?: boolean;
  /** The view holds an app of the service, which has gestures of its own. */
  readonly isSystemApp?: boolean;
  /** Closing the view ends what it shows, so "back" never opens it again. */
  readonly endsWhenClosed?: boolean;
  /** Several overlays of the view may be open, told apart by their state. */
  readonly allowMultipleOverlays?: boolean;
  /** Notifications with this key aren't shown while the view is visible. */
  readonly notificationAssociationKey?: string;
}

export interface ViewRegistry {
  registerView<TState extends ViewState>(config: ViewConfig<TState>): void;
}

/** A feature's way to make its views known. */
export interface ViewProvider {
  registerViews(registry: ViewRegistry): void;
}
