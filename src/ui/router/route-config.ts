import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

export type NavIconStyle = 'back' | 'close' | 'none' | ReactElement;

/** Configures the title bar of a screen. */
export interface NavBarConfig {
  title?: ReactNode;
  subtitle?: string;
  /** Shown before the subtitle. */
  subtitleAdornment?: ReactNode;
  /** Icons at the right end. */
  iconList?: readonly ReactNode[];
  /** If false, the bar is filled with its background colour. If undefined, it stays transparent. */
  transparentTitleBar?: boolean;
  navIconStyle?: 'auto' | NavIconStyle;
  /** Called before the screen goes back or closes. May prevent it. */
  onNavIconPress?: (event: { preventDefault(): void }) => void;
  /** Hides the "back" icon even if there is a screen below. */
  finalRoute?: boolean;
  hideTitleBar?: boolean;
}

/** The props of a `Route`. Its children are the content of the screen. */
export interface RouteConfig<TPath extends string = string> extends NavBarConfig {
  path: TPath;
  /** Keeps the screen in the first column of a split view. */
  preventSplitView?: boolean;
  children?: ReactNode;
}

export type RouteMap = ReadonlyMap<string, RouteConfig>;

export function collectRoutes(routes: ReactNode): RouteMap {
  return new Map(
    Children.toArray(routes)
      .filter(route => isValidElement<RouteConfig>(route))
      .map(route => [route.props.path, route.props]),
  );
}
