import type { Container } from './container.ts';
import type { Dependency, InjectableClass } from './dependencies.ts';
import type { ServiceId, ServiceIdMap, ServiceOf, ServicesOf } from './service-id.ts';

/** One binding, ready to be applied to a container: now, and to every later one of the same scope. */
export type Binding = (container: Container) => void;

export interface BindingTarget {
  add(binding: Binding): void;
}

/** Binds one id. */
type Binder<TService> = (id: ServiceId<TService>) => void;

class ServiceBinding<TService> {
  constructor(
    private readonly id: ServiceId<TService>,
    private readonly target: BindingTarget,
    private readonly rebind: boolean,
  ) {}

  toSingleton<TList extends readonly Dependency[]>(Class: InjectableClass<TService, TList>): void {
    this.apply(container => container.bindClass(this.id, Class as InjectableClass<TService>));
  }

  /** The service is made as soon as its scope starts. */
  toSingletonAutostart<TList extends readonly Dependency[]>(Class: InjectableClass<TService, TList>): void {
    this.apply(container => {
      container.bindClass(this.id, Class as InjectableClass<TService>);
      container.bindAutostart(this.id);
    });
  }

  toConstant(value: TService): void {
    this.apply(container => container.bindConstant(this.id, value));
  }

  toDynamicSingleton<TMap extends ServiceIdMap>(needs: TMap, make: (needs: ServicesOf<TMap>) => TService): void {
    this.apply(container => container.bindFactory(this.id, needs, make));
  }

  private apply(bind: Binding): void {
    this.target.add(container => {
      if (this.rebind) container.unbind(this.id);
      bind(container);
    });
  }
}

/** The place where services of one lifetime are bound. */
export class BindingScope {
  constructor(private readonly target: BindingTarget) {}

  bind<TService>(id: ServiceId<TService>) {
    return new ServiceBinding(id, this.target, false);
  }

  rebind<TService>(id: ServiceId<TService>) {
    return new ServiceBinding(id, this.target, true);
  }

  toSingleton = <TService, TList extends readonly Dependency[]>(
    Class: InjectableClass<TService, TList>,
  ): Binder<TService> => {
    return id => this.bind(id).toSingleton(Class);
  };

  toSingletonAutostart = <TService, TList extends readonly Dependency[]>(
    Class: InjectableClass<TService, TList>,
  ): Binder<TService> => {
    return id => this.bind(id).toSingletonAutostart(Class);
  };

  toConstant = <TService>(value: TService): Binder<TService> => {
    return id => this.bind(id).toConstant(value);
  };
}

/** Binds every id of a module; the compiler asks for a binder for each. */
export function bindServiceIds<TMap extends ServiceIdMap>(
  ids: TMap,
  binders: { readonly [TName in keyof TMap]: Binder<ServiceOf<TMap[TName]>> },
): void {
  for (const name in ids) binders[name](ids[name] as ServiceId<ServiceOf<TMap[typeof name]>>);
}
