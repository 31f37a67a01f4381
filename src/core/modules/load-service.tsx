import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { useService } from '../container/container-context.ts';
import type { ServiceId } from '../container/service-id.ts';
import type { ModuleDefinition } from './module-definition.ts';
import { $ModuleService } from './module-service.ts';

interface LoadServiceProps<TService> {
  /** Fixed for the life of the component. */
  readonly service: ServiceId<TService>;
  readonly module?: ModuleDefinition;
  readonly loading?: ComponentType;
  readonly children: (service: TService) => ReactNode;
}

/** Shows what a service draws, and fetches its module first where that is still to do. */
export function LoadService<TService>({ service: id, module, loading: Loading, children }: LoadServiceProps<TService>) {
  const modules = useService($ModuleService);
  const [service, setService] = useState(() => modules.getService(id));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the id never changes, and one load is enough
  useEffect(() => {
    if (service) return;
    let isShown = true;
    const load = module ? modules.loadModule(module) : modules.loadModuleThatProvidesService(id);
    load.then(
      () => {
        if (isShown) setService(() => modules.getService(id));
      },
      () => {}, // the loading state stays; the module has tried more than once
    );
    return () => {
      isShown = false;
    };
  }, []);

  if (service) return children(service);
  return Loading ? <Loading /> : null;
}

interface LazyServiceComponentOptions<TService, TProps> extends Omit<LoadServiceProps<TService>, 'children'> {
  readonly selector: (service: TService) => ComponentType<TProps>;
}

/** A component that a lazily loaded service lends to other features. */
export function createLazyServiceComponent<TService, TProps extends object>({
  selector,
  ...load
}: LazyServiceComponentOptions<TService, TProps>) {
  return function LazyServiceComponent(props: TProps) {
    return (
      <LoadService {...load}>
        {service => {
          const Component = selector(service);
          return <Component {...props} />;
        }}
      </LoadService>
    );
  };
}
