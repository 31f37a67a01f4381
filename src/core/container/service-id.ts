/** Identifies a service. Two ids with the same text are the same. The type only exists for the compiler. */
export interface ServiceId<TService = unknown> {
  readonly id: string;
  readonly _accepts?: (service: TService) => void;
}

export type ServiceIdMap = Readonly<Record<string, ServiceId<never>>>;

export type ServiceOf<TId> = TId extends ServiceId<infer TService> ? TService : never;

export type ServicesOf<TMap> = { readonly [TName in keyof TMap]: ServiceOf<TMap[TName]> };

export function defineServiceId<TService>(name: `$${string}`): ServiceId<TService> {
  return { id: name };
}
