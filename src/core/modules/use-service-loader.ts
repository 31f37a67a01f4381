import { useCallback } from 'react';
import { useService } from '../container/container-context.ts';
import type { ServiceId } from '../container/service-id.ts';
import { currentPress } from '../environment/press.ts';
import { $ModuleService } from './module-service.ts';
import { useLate } from './use-late.ts';

/** A function that loads the service, and its module first, when it is called. */
export function useServiceLoader<TService>(id: ServiceId<TService>): () => Promise<TService> {
  const modules = useService($ModuleService);
  return useCallback(() => modules.loadServiceAndModule(id), [modules, id]);
}

/** For a press: loads the service and hands it on, unless the member has gone on to something else meanwhile. */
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

/** Returns undefined until the service has loaded, and for good if it can't be loaded. */
export function useLoadedService<TService>(id: ServiceId<TService>): TService | undefined {
  const load = useServiceLoader(id);
  return useLate(() => undefined, load).value;
}
