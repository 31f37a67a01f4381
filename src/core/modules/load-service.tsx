import type { ComponentType, ReactNode } from 'react';
import { useService } from '../container/container-context.ts';
import type { ServiceId } from '../container/service-id.ts';
import { ErrorBoundary } from '../failures/error-boundary.tsx';
import type { ModuleDefinition } from './module-definition.ts';
import { $ModuleService } from './module-service.ts';
import { useLate } from './use-late.ts';

interface LoadServiceProps<TService> {
  /** Must stay the same while the component is mounted. */
  readonly service: ServiceId<TService>;
  readonly module?: ModuleDefinition;
  readonly loading?: ComponentType;
  readonly children: (service: TService) => ReactNode;
}

/**
 * Loads a service, and its module if necessary, and passes it to `children`. Errors are thrown to the surrounding error
 * boundary, which can offer a retry.
 */
export function LoadService<TService>({ service: id, module, loading: Loading, children }: LoadServiceProps<TService>) {
  const modules = useService($ModuleService);
  const { value: service, error } = useLate(
    () => modules.getService(id),
    async () => {
      if (module) await modules.loadModule(module);
      return modules.loadServiceAndModule(id);
    },
  );
  if (service) return children(service);
  if (error) throw error;
  return Loading ? <Loading /> : null;
}

interface LazyServiceComponentOptions<TService, TProps> extends Omit<LoadServiceProps<TService>, 'children'> {
  readonly selector: (service: TService) => ComponentType<TProps>;
}

/**
 * Returns a component of a service that is loaded on demand. If loading fails and there is no `loading` component,
 * nothing is shown.
 */
export function createLazyServiceComponent<TService, TProps extends object>({
  selector,
  ...load
}: LazyServiceComponentOptions<TService, TProps>): ComponentType<TProps> {
  function LazyServiceComponent(props: TProps) {
    return (
      <LoadService {...load}>
        {service => {
          const Component = selector(service);
          return <Component {...props} />;
        }}
      </LoadService>
    );
  }

  if (load.loading) return LazyServiceComponent;
  return function SmallLazyServiceComponent(props: TProps) {
    return (
      <ErrorBoundary name={`Component of ${load.service.id}`}>
        <LazyServiceComponent {...props} />
      </ErrorBoundary>
    );
  };
}
