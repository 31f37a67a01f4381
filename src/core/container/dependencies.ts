import { AssertionError } from '../foundation/assertion-error.ts';
import type { ServiceId } from './service-id.ts';

/** Every entry bound under an id, in binding order; an empty list when there is none. */
interface ManyDependency<TService> {
  readonly many: ServiceId<TService>;
}

/** A loader that first fetches the feature module behind the id. */
interface LazyDependency<TService> {
  readonly lazy: ServiceId<TService>;
}

interface PropsDependency {
  readonly props: true;
}

export type Dependency = ServiceId<never> | ManyDependency<never> | LazyDependency<never> | PropsDependency;

// biome-ignore lint/suspicious/noExplicitAny: the component that owns the model fixes the type of its properties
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

/** A class that the container can construct: `inject` says what its constructor receives. */
export type InjectableClass<TService, TList extends readonly Dependency[] = readonly Dependency[]> =
  (new () => TService) | ({ readonly inject: TList } & (new (...needs: InjectedList<TList>) => TService));

export const many = <TService>(id: ServiceId<TService>): ManyDependency<TService> => ({ many: defined(id) });

export const lazy = <TService>(id: ServiceId<TService>): LazyDependency<TService> => ({ lazy: defined(id) });

/** The observable properties of the component that a model belongs to. */
export const props: PropsDependency = { props: true };

export function defined<T>(id: T | undefined): T {
  if (id === undefined) throw new AssertionError('Id is not defined. Maybe a cyclic dependency bug?');
  return id;
}
