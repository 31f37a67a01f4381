import { type Binding, BindingScope, type BindingTarget } from './binding-scope.ts';
import { Container, resolveServiceMap } from './container.ts';
import { defineServiceId, type ServiceId, type ServiceIdMap, type ServicesOf } from './service-id.ts';

export const $Mv3Container = defineServiceId<Mv3Container>('$Mv3Container');

/** The part of a container that components use. */
export interface ServiceSource {
  getService<TService>(id: ServiceId<TService>): TService;
  getServices<TMap extends ServiceIdMap>(ids: TMap): ServicesOf<TMap>;
  createSubContainer(): ServiceContainer;
}

/** A container that always exists, so its bindings are applied at once. */
class ServiceContainer implements BindingTarget, ServiceSource {
  constructor(readonly container = new Container()) {}

  add(binding: Binding): void {
    binding(this.container);
  }

  getService<TService>(id: ServiceId<TService>): TService {
    return this.container.get(id);
  }

  getServices<TMap extends ServiceIdMap>(ids: TMap): ServicesOf<TMap> {
    return resolveServiceMap(ids, this.container);
  }

  createSubContainer(): ServiceContainer {
    return new ServiceContainer(new Container(this.container));
  }
}

/** A container that is created and disposed repeatedly. Its bindings are stored and applied to each new one. */
class SwitchableContainer implements BindingTarget {
  container: Container | undefined;
  private readonly bindings: Binding[] = [];

  constructor(private readonly makeContainer: () => Container) {}

  add(binding: Binding): void {
    this.bindings.push(binding);
    if (this.container) binding(this.container);
  }

  setContainerState(on: boolean): void {
    if (on === Boolean(this.container)) return;
    if (on) {
      this.container = this.makeContainer();
      for (const binding of this.bindings) binding(this.container);
    } else {
      this.container?.disposeServices();
      this.container = undefined;
    }
  }
}

/** All services of the client: those of the page, and those of the logged-in member. */
export class Mv3Container implements ServiceSource {
  private readonly global = new ServiceContainer();
  private readonly loggedIn = new SwitchableContainer(() => new Container(this.global.container));

  readonly globalScope = new BindingScope(this.global);
  readonly loggedInScope = new BindingScope(this.loggedIn);

  constructor() {
    this.globalScope.bind($Mv3Container).toConstant(this);
  }

  /** Does nothing. Used for ids that are bound elsewhere, once for each instance. */
  readonly dynamic = (): void => {};

  setLazyResolver(resolver: (id: ServiceId<never>) => () => Promise<unknown>): void {
    this.global.container.setLazyResolver(resolver);
  }

  setLoggedInState(on: boolean): void {
    this.loggedIn.setContainerState(on);
    this.activateAutostartServices();
  }

  activateAutostartServices(): void {
    this.global.container.startAutostartServices();
    this.loggedIn.container?.startAutostartServices();
  }

  hasService(id: ServiceId<never>): boolean {
    return this.active.has(id);
  }

  getService<TService>(id: ServiceId<TService>): TService {
    return this.active.get(id);
  }

  getServices<TMap extends ServiceIdMap>(ids: TMap): ServicesOf<TMap> {
    return resolveServiceMap(ids, this.active);
  }

  createSubContainer(): ServiceContainer {
    return new ServiceContainer(new Container(this.active));
  }

  private get active(): Container {
    return this.loggedIn.container ?? this.global.container;
  }
}
