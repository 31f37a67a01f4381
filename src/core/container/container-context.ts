/*
 * Hands the service container down the component tree and lets components look up services by id.
 * The default is null, so a component without a provider above it fails with a clear error.
 */
import { createContext, useContext, useMemo } from 'react';
import { AssertionError } from '../foundation/assertion-error.ts';
import type { ServiceSource } from './mv3-container.ts';
import type { ServiceId } from './service-id.ts';

/** The container that provides the services for all components below. */
export const ContainerContext = createContext<ServiceSource | null>(null);

export function useService<TService>(id: ServiceId<TService>): TService {
  const container = useContext(ContainerContext);
  if (!container) throw new AssertionError('There is no Container Context!');
  // Looked up again only when the container or the id changes.
  return useMemo(() => container.getService(id), [container, id]);
}
