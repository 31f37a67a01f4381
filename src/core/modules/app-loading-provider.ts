import type { ServiceId } from '../container/service-id.ts';

/** A step that must be finished after the login before the client is shown. */
export interface AppLoadingProvider {
  readonly serviceId: ServiceId<never>;
  /** Called after the login, and again whenever the session is renewed. */
  load(service: unknown): Promise<void>;
}

export function createAppLoadingProvider<TService>(
  serviceId: ServiceId<TService>,
  step: (service: TService) => unknown,
): AppLoadingProvider {
  return {
    serviceId,
    async load(service) {
      await step(service as TService);
    },
  };
}
