import type { ServiceId } from '../container/service-id.ts';

/** A step that has to be done before a member who has logged in sees the client. */
export interface AppLoadingProvider {
  readonly serviceId: ServiceId<never>;
  /** Runs again whenever the session is renewed. */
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
