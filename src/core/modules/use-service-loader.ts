import { useCallback, useEffect, useState } from 'react';
import { useService } from '../container/container-context.ts';
import type { ServiceId } from '../container/service-id.ts';
import { $ModuleService } from './module-service.ts';

/** A function that loads the service, and its module first, when it is called. */
export function useServiceLoader<TService>(id: ServiceId<TService>): () => Promise<TService> {
  const modules = useService($ModuleService);
  return useCallback(() => modules.loadServiceAndModule(id), [modules, id]);
}

/** Nothing until the service has arrived. */
export function useLoadedService<TService>(id: ServiceId<TService>): TService | undefined {
  const load = useServiceLoader(id);
  const [service, setService] = useState<TService>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first id counts
  useEffect(() => {
    let isShown = true;
    load().then(
      loaded => {
        if (isShown) setService(() => loaded);
      },
      () => {}, // the caller goes on without the service
    );
    return () => {
      isShown = false;
    };
  }, []);
  return service;
}
