import type { RouteConfig } from './route-config.ts';
import { type RouterHandle, useConfigureNavBar, useNavigate, useParams, useRouter } from './router-context.ts';
import { RouterCore, type RouterProps } from './router-core.tsx';
import './router.css';

/** Declares a screen of the surrounding router. It renders nothing itself. */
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

/** The router's components and hooks, typed with the paths and parameters of one feature. */
export interface NavigationKit<TRoutes extends object> {
  Router: ((props: RouterProps) => React.ReactNode) & { Route: (config: RouteConfig<keyof TRoutes & string>) => null };
  useRouter: () => Omit<RouterHandle, 'navigate'> & { navigate: Navigate<TRoutes> };
  useNavigate: () => Navigate<TRoutes>;
  /** Undefined if the screen was opened without parameters, for example by a link. */
  useParams: <TPath extends keyof TRoutes & string>(path: TPath) => TRoutes[TPath] | undefined;
  useConfigureNavBar: typeof useConfigureNavBar;
}

/**
 * Returns typed components and hooks for the screens of a feature: `createNavigationKit<{ overview: undefined; album: {
 * albumId: string } }>()`. All kits share one React context, so a hook of one kit also works inside the router of
 * another.
 */
export function createNavigationKit<TRoutes extends object = Record<string, object | undefined>>() {
  const kit = { Router, useRouter, useNavigate, useParams, useConfigureNavBar };
  return kit as unknown as NavigationKit<TRoutes>;
}
