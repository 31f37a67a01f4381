import type { ComponentType } from 'react';
import { ErrorBoundary } from '../failures/error-boundary.tsx';
import { reportFailure } from '../failures/report-failure.ts';
import { fetchWithRetries } from './fetch-with-retries.ts';
import { useLate } from './use-late.ts';

export type LateComponent<TProps> = ComponentType<TProps> & {
  /** Loads the code in advance, so that the component is visible as soon as it is mounted. */
  preload(): void;
};

/**
 * Returns a component whose code is loaded when it is first shown. With `Loading`, this is shown in the meantime, and
 * errors are passed on to the surrounding error boundary, which can offer a retry. Without it, nothing is shown in
 * either case.
 */
export function createLateComponent<TProps extends object>(
  load: () => Promise<ComponentType<TProps>>,
  Loading?: ComponentType,
): LateComponent<TProps> {
  let loaded: ComponentType<TProps> | undefined;

  async function loadOnce(): Promise<ComponentType<TProps>> {
    loaded ??= await fetchWithRetries(load);
    return loaded;
  }

  function LateScreen(props: TProps) {
    const { value: Component, error } = useLate(() => loaded, loadOnce);
    if (error) throw error;
    if (Component) return <Component {...props} />;
    return Loading ? <Loading /> : null;
  }

  function SmallLateComponent(props: TProps) {
    const { value: Component, error } = useLate(() => loaded, loadOnce);
    if (error) reportFailure('A component could not be fetched', error);
    if (!Component) return null;
    return (
      <ErrorBoundary name={Component.displayName ?? Component.name}>
        <Component {...props} />
      </ErrorBoundary>
    );
  }

  return Object.assign(Loading ? LateScreen : SmallLateComponent, {
    preload: () => void loadOnce().catch(() => {}), // repeated when the component is shown
  });
}
