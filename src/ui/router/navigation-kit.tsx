import type { RouteConfig } from './route-config.ts';
import { type RouterHandle, useConfigureNavBar, useNavigate, useParams, useRouter } from './router-context.ts';
import { RouterCore, type RouterProps } from './router-core.tsx';
import './router.css';

/** Declares a screen; the router draws it. */
function Route(_config: RouteConfig) {
  return null;
}

function Router(props: RouterProps) {
  return (
    <div className="Mur-Router Mur-FlexCol">
      <RouterCore {...props} />
    </div>
  );
}
Router.Route = Route;

type Navigate<TRoutes> = <TPath extends keyof TRoutes & string>(
  path: TPath,
  options?: { params?: TRoutes[TPath] },
) => void;

/** The kit in the words of one feature: its paths, and the parameters that belong to each. */
export interface NavigationKit<TRoutes extends object> {
  Router: ((props: RouterProps) => React.ReactNode) & { Route: (config: RouteConfig<keyof TRoutes & string>) => null };
  useRouter: () => Omit<RouterHandle, 'navigate'> & { navigate: Navigate<TRoutes> };
  useNavigate: () => Navigate<TRoutes>;
  /** Nothing when the screen was opened without, as by a link. */
  useParams: <TPath extends keyof TRoutes & string>(path: TPath) => TRoutes[TPath] | undefined;
  useConfigureNavBar: typeof useConfigureNavBar;
}

/**
 * What a feature navigates with: `createNavigationKit<{ overview: undefined; album: { albumId: string } }>()`.
 * All kits share one context, so a hook of one works inside the router of another.
 */
export function createNavigationKit<TRoutes extends object = Record<string, object | undefined>>() {
  const kit = { Router, useRouter, useNavigate, useParams, useConfigureNavBar };
  return kit as unknown as NavigationKit<TRoutes>;
}
