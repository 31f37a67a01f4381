import { AssertionError } from '../foundation/assertion-error.ts';
import type { ServiceId } from './service-id.ts';

/** Injects all services bound to an id, in the order of their bindings. The list may be empty. */
interface ManyDependency<TService> {
  readonly many: ServiceId<TService>;
}

/** Injects a function that loads the service, and its module first if necessary. */
interface LazyDependency<TService> {
  readonly lazy: ServiceId<TService>;
}

interface PropsDependency {
  readonly props: true;
}

export type Dependency = ServiceId<never> | ManyDependency<never> | LazyDependency<never> | PropsDependency;

// biome-ignore lint/suspicious/noExplicitAny: the component that owns the model determines the type
type AnyProps = any;

export type Injected<TDependency> = TDependency extends PropsDependency
  ? AnyProps
  : TDependency extends ManyDependency<infer TService>
    ? readonly TService[]
    : TDependency extends LazyDependency<infer TService>
      ? () => Promise<TService>
      : TDependency extends ServiceId<infer TService>
        ? TService
        : never;

type InjectedList<TList extends readonly Dependency[]> = { [TIndex in keyof TList]: Injected<TList[TIndex]> };

/** A class that the container can create. `inject` lists its constructor arguments. */
export type InjectableClass<TService, TList extends readonly Dependency[] = readonly Dependency[]> =
  (new () => TService) | ({ readonly inject: TList } & (new (...needs: InjectedList<TList>) => TService));

export const many = <TService>(id: ServiceId<TService>): ManyDependency<TService> => ({ many: defined(id) });

export const lazy = <TService>(id: ServiceId<TService>): LazyDependency<TService> => ({ lazy: defined(id) });

/** Injects the observable props of the component that the model belongs to. */
export const props: PropsDependency = { props: true };

export function defined<T>(id: T | undefined): T {
  if (id === undefined) throw new AssertionError('Id is not defined. Maybe a cyclic dependency bug?');
  return id;
}
