/** Names a service. The type lives in the compiler only; ids compare by their text. */
export interface ServiceId<TService = unknown> {
  readonly id: string;
  readonly _accepts?: (service: TService) => void;
}

export type ServiceIdMap = Readonly<Record<string, ServiceId<never>>>;

/** The type behind an id. */
export type ServiceOf<TId> = TId extends ServiceId<infer TService> ? TService : never;

export type ServicesOf<TMap> = { readonly [TName in keyof TMap]: ServiceOf<TMap[TName]> };

export function defineServiceId<TService>(name: `$${string}`): ServiceId<TService> {
  return { id: name };
}
