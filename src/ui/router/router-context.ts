import { createContext, useContext, useLayoutEffect } from 'react';
import { ComponentUsageError } from '#ui/theme/usage-error.ts';
import type { NavBarConfig } from './route-config.ts';

export interface NavigateOptions {
  params?: object;
}

/** What a screen can ask of the router that shows it. */
export interface RouterHandle {
  /** Names the screen for as long as it is open, also when a new layout draws it anew. */
  readonly screenKey: string;
  /** Takes the top screen off the column in which this one stands. */
  pop(): void;
  navigate(path: string, options?: NavigateOptions): void;
  /** The parameters of this screen. */
  getParamsFor(): object | undefined;
  configureNavBar(config: NavBarConfig): void;
  /** Returns what takes the update back. */
  updateNavBar(config: NavBarConfig): () => void;
}

export const RouterContext = createContext<RouterHandle | null>(null);

function useRouterHandle(hookName: string): RouterHandle {
  const handle = useContext(RouterContext);
  if (handle) return handle;
  throw new ComponentUsageError(
    `No router context found. Make sure you are using the ${hookName} hook in a component that is a child of a Router.`,
    'navigation/router',
  );
}

export const useRouter = () => useRouterHandle('useRouter');

export const useNavigate = () => useRouterHandle('useNavigate').navigate;

export const useParams = () => useRouterHandle('useParams').getParamsFor();

/** Tells the screen's title bar what to show, before it is painted, and again whenever a dependency changes. */
export function useConfigureNavBar(config: NavBarConfig, dependencies: readonly unknown[] = []): void {
  const { configureNavBar } = useRouterHandle('useConfigureNavBar');
  // biome-ignore lint/correctness/useExhaustiveDependencies: callers write the configuration in place and name what it depends on.
  useLayoutEffect(() => configureNavBar(config), dependencies);
}
