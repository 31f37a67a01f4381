import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

export type NavIconStyle = 'back' | 'close' | 'none' | ReactElement;

/** The title bar of one screen. */
export interface NavBarConfig {
  title?: ReactNode;
  subtitle?: string;
  /** Stands before the subtitle. */
  subtitleAdornment?: ReactNode;
  /** Stands at the right end. */
  iconList?: readonly ReactNode[];
  /** Only an explicit `false` fills the bar with its background colour. */
  transparentTitleBar?: boolean;
  navIconStyle?: 'auto' | NavIconStyle;
  /** Runs before the screen goes back or closes, and can prevent it. */
  onNavIconPress?: (event: { preventDefault(): void }) => void;
  /** Offers no way back, whatever lies below. */
  finalRoute?: boolean;
  hideTitleBar?: boolean;
}

/** What one `Route` entry of a router declares. Its children are the screen's content. */
export interface RouteConfig<TPath extends string = string> extends NavBarConfig {
  path: TPath;
  /** Stays in the first column where there are two. */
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
