import { $Mv3Container, Mv3Container } from '../container/mv3-container.ts';
import { defineServiceId, type ServiceId } from '../container/service-id.ts';
import { reportFailure } from '../failures/report-failure.ts';
import { delay } from '../foundation/delay.ts';
import type { ModuleDefinition } from './module-definition.ts';

export const $ModuleService = defineServiceId<ModuleService>('$ModuleService');

/** Keeps all feature modules and loads each of them once, after its dependencies. */
export class ModuleService {
  static readonly inject = [$Mv3Container] as const;

  private readonly known = new Set<ModuleDefinition>();
  private readonly loads = new Map<ModuleDefinition, Promise<void>>();
  private isStarting = false;

  constructor(private readonly container: Mv3Container) {}

  /** The list is live, so a loop also includes modules that are added in the meantime. */
  get knownModules(): Iterable<ModuleDefinition> {
    return this.known;
  }

  hasModule(module: ModuleDefinition): boolean {
    return this.known.has(module);
  }

  hasModuleThatProvidesService(id: ServiceId<never>): boolean {
    return [...this.known].some(module => provides(module, id));
  }

  /** Returns null if the service isn't bound yet or can't be created. */
  getService<TService>(id: ServiceId<TService>): TService | null {
    try {
      return this.container.hasService(id) ? this.makeService(id) : null;
    } catch {
      return null; // the error has already been reported
    }
  }

  addKnownModule(module: ModuleDefinition | undefined): void {
    if (!module || this.known.has(module)) return;
    this.known.add(module);
    module.loadStatic(this.container);
  }

  /** Loads a module. If this fails, the error is reported, and loading is repeated when the module is next needed. */
  loadModule(module: ModuleDefinition): Promise<void> {
    let load = this.loads.get(module);
    if (!load) {
      load = this.load(module).catch(error => {
        this.loads.delete(module);
        throw error;
      });
      this.loads.set(module, load);
    }
    return load;
  }

  async loadModuleThatProvidesService(id: ServiceId<never>): Promise<void> {
    for (const module of this.known) {
      if (provides(module, id)) await this.loadModule(module);
    }
  }

  /**
   * Loads the module that provides the service, and returns the service. Services without a module were already bound
   * when the page started.
   */
  async loadServiceAndModule<TService>(id: ServiceId<TService>): Promise<TService> {
    await this.loadModuleThatProvidesService(id);
    return this.makeService(id);
  }

  private makeService<TService>(id: ServiceId<TService>): TService {
    try {
      return this.container.getService(id);
    } catch (error) {
      // Not reported if the member has logged out in the meantime, because this removes the service.
      if (this.container.hasService(id)) reportFailure(`${id.id} could not be made`, error);
      throw error;
    }
  }

  private async load(module: ModuleDefinition): Promise<void> {
    this.addKnownModule(module);
    if (module.dependencies.length > 0) {
      await Promise.all(module.dependencies.map(dependency => this.loadModule(dependency)));
    }
    try {
      await module.load(this.container);
    } catch (error) {
      reportFailure(`Module "${module.name}" could not be loaded`, error);
      throw error;
    }
    if (module.startsFirst) this.getService(module.startsFirst);
    this.startServices();
  }

  /**
   * Starts the other services of all modules that arrive together. This is a task of its own, so that the requests of
   * `startsFirst` services are sent before it.
   */
  private async startServices(): Promise<void> {
    if (this.isStarting) return;
    this.isStarting = true;
    await delay(0);
    this.isStarting = false;
    this.container.activateAutostartServices();
  }
}

const provides = (module: ModuleDefinition, id: ServiceId<never>) =>
  module.providedServices.some(provided => provided.id === id.id);

/** Creates the client's container and runs the static part of all modules in the given order. */
export function createAppContainer(modules: readonly ModuleDefinition[]): Mv3Container {
  const container = new Mv3Container();
  container.globalScope.bind($ModuleService).toSingleton(ModuleService);
  container.setLazyResolver(id => () => container.getService($ModuleService).loadServiceAndModule(id));
  const moduleService = container.getService($ModuleService);
  for (const module of modules) moduleService.addKnownModule(module);
  return container;
}
