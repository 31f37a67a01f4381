/*
 * Turns calls such as `bind(id).toSingleton(Class)` into functions that write to a container, and
 * hands them to a target that decides when they run. A target may run them at once, or keep them
 * and run them again for each new container, so they must not rely on running once.
 * `bindServiceIds` connects ids to binders of the same name.
 */
import type { Container } from './container.ts';
import type { Dependency, InjectableClass } from './dependencies.ts';
import type { ServiceId, ServiceIdMap, ServiceOf, ServicesOf } from './service-id.ts';

/** Adds a binding to a container. Stored, because it is applied again to every new container of the same scope. */
export type Binding = (container: Container) => void;

export interface BindingTarget {
  add(binding: Binding): void;
}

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

  /** Creates the service as soon as its scope starts, instead of on first use. */
  toSingletonAutostart<TList extends readonly Dependency[]>(Class: InjectableClass<TService, TList>): void {
    this.apply(container => {
      // The autostart entry only looks up this id, so starting the scope and later requests share
      // one instance.
      container.bindClass(this.id, Class as InjectableClass<TService>);
      container.bindAutostart(this.id);
    });
  }

  /**
   * The same value goes into each container that the binding is applied to, so unlike a class it
   * isn't created anew at the next login.
   */
  toConstant(value: TService): void {
    this.apply(container => container.bindConstant(this.id, value));
  }

  toDynamicSingleton<TMap extends ServiceIdMap>(needs: TMap, make: (needs: ServicesOf<TMap>) => TService): void {
    this.apply(container => container.bindFactory(this.id, needs, make));
  }

  private apply(bind: Binding): void {
    this.target.add(container => {
      // Part of the stored function, so that replaying `bind` and then `rebind` leaves just the
      // second binding in every new container. It removes all earlier bindings of the id, but none
      // of the parent container.
      if (this.rebind) container.unbind(this.id);
      bind(container);
    });
  }
}

/** Binds the services that share a lifetime. */
export class BindingScope {
  constructor(private readonly target: BindingTarget) {}

  bind<TService>(id: ServiceId<TService>) {
    return new ServiceBinding(id, this.target, false);
  }

  rebind<TService>(id: ServiceId<TService>) {
    return new ServiceBinding(id, this.target, true);
  }

  /**
   * An arrow function, so it keeps its scope when it is destructured or passed on.
   */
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

/** Binds all services of a module. The compiler reports missing ones. */
export function bindServiceIds<TMap extends ServiceIdMap>(
  ids: TMap,
  binders: { readonly [TName in keyof TMap]: Binder<ServiceOf<TMap[TName]>> },
): void {
  for (const name in ids) binders[name](ids[name] as ServiceId<ServiceOf<TMap[typeof name]>>);
}
