import { useCallback } from 'react';
import { useService } from '../container/container-context.ts';
import type { ServiceId } from '../container/service-id.ts';
import { currentPress } from '../environment/press.ts';
import { $ModuleService } from './module-service.ts';
import { useLate } from './use-late.ts';

/** Returns a function that loads the service, and its module if necessary. */
export function useServiceLoader<TService>(id: ServiceId<TService>): () => Promise<TService> {
  const modules = useService($ModuleService);
  return useCallback(() => modules.loadServiceAndModule(id), [modules, id]);
}

/**
 * Returns a function for press handlers. It loads the service and passes it to `act`, unless the member has done
 * something else in the meantime.
 */
export function usePressWithService<TService>(id: ServiceId<TService>): (act: (service: TService) => void) => void {
  const load = useServiceLoader(id);
  return useCallback(
    act => {
      const press = currentPress();
      load().then(service => press.answer(() => act(service)));
    },
    [load],
  );
}

/** Returns a service once it is loaded. Stays undefined if it can't be loaded. */
export function useLoadedService<TService>(id: ServiceId<TService>): TService | undefined {
  const load = useServiceLoader(id);
  return useLate(() => undefined, load).value;
}
