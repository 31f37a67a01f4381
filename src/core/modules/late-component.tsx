import type { ComponentType } from 'react';
import { ErrorBoundary } from '../failures/error-boundary.tsx';
import { reportFailure } from '../failures/report-failure.ts';
import { fetchPatiently } from './fetch-patiently.ts';
import { useLate } from './use-late.ts';

export type LateComponent<TProps> = ComponentType<TProps> & {
  /** Gets the code while the page is idle: then the component stands in the first frame in which it is shown. */
  preload(): void;
};

/**
 * A component that is fetched when it is first shown. What fills a screen or a layer needs something in its place
 * until then, and leaves it to that place to offer another try when it fails. Anything smaller is just missing.
 */
export function createLateComponent<TProps extends object>(
  load: () => Promise<ComponentType<TProps>>,
  Loading?: ComponentType,
): LateComponent<TProps> {
  let loaded: ComponentType<TProps> | undefined;

  async function loadOnce(): Promise<ComponentType<TProps>> {
    loaded ??= await fetchPatiently(load);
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
    preload: () => void loadOnce().catch(() => {}), // showing it tries again
  });
}
