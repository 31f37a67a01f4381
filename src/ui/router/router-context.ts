import { createContext, useContext, useLayoutEffect } from 'react';
import { ComponentUsageError } from '#ui/theme/usage-error.ts';
import type { NavBarConfig } from './route-config.ts';

export interface NavigateOptions {
  params?: object;
}

/** Lets a screen control the router that shows it. */
export interface RouterHandle {
  /** Identifies the screen for as long as it is open, even if a new layout mounts it again. */
  readonly screenKey: string;
  /** Closes the top screen of the column that contains this screen. */
  pop(): void;
  navigate(path: string, options?: NavigateOptions): void;
  /** Returns the parameters of this screen. */
  getParamsFor(): object | undefined;
  configureNavBar(config: NavBarConfig): void;
  /** Changes some fields of the title bar. Returns a function that restores them. */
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

/** Configures the title bar of the surrounding screen, and again whenever a dependency changes. */
export function useConfigureNavBar(config: NavBarConfig, dependencies: readonly unknown[] = []): void {
  const { configureNavBar } = useRouterHandle('useConfigureNavBar');
  // biome-ignore lint/correctness/useExhaustiveDependencies: callers list the dependencies of the object.
  useLayoutEffect(() => configureNavBar(config), dependencies);
}
