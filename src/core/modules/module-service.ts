import { $Mv3Container, Mv3Container } from '../container/mv3-container.ts';
import { defineServiceId, type ServiceId } from '../container/service-id.ts';
import { reportFailure } from '../failures/report-failure.ts';
import type { ModuleDefinition } from './module-definition.ts';

export const $ModuleService = defineServiceId<ModuleService>('$ModuleService');

/** Knows the feature modules and loads each of them once, dependencies first. */
export class ModuleService {
  static readonly inject = [$Mv3Container] as const;

  private readonly known = new Set<ModuleDefinition>();
  private readonly loads = new Map<ModuleDefinition, Promise<void>>();

  constructor(private readonly container: Mv3Container) {}

  /** Live: a loop over it also reaches modules that are added meanwhile. */
  get knownModules(): Iterable<ModuleDefinition> {
    return this.known;
  }

  hasModule(module: ModuleDefinition): boolean {
    return this.known.has(module);
  }

  hasModuleThatProvidesService(id: ServiceId<never>): boolean {
    return [...this.known].some(module => provides(module, id));
  }

  /** Returns null if the service isn't bound yet, or can't be made. */
  getService<TService>(id: ServiceId<TService>): TService | null {
    try {
      return this.container.hasService(id) ? this.makeService(id) : null;
    } catch {
      return null; // it has been reported
    }
  }

  addKnownModule(module: ModuleDefinition | undefined): void {
    if (!module || this.known.has(module)) return;
    this.known.add(module);
    module.loadStatic(this.container);
  }

  /** A module that fails is reported, and loaded again when it is needed next. */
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

  /** Services that no module lists are bound by the start of the page: they are there without any loading. */
  async loadServiceAndModule<TService>(id: ServiceId<TService>): Promise<TService> {
    await this.loadModuleThatProvidesService(id);
    return this.makeService(id);
  }

  private makeService<TService>(id: ServiceId<TService>): TService {
    try {
      return this.container.getService(id);
    } catch (error) {
      // The member may have logged out meanwhile, which has ended their services.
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
    this.container.activateAutostartServices();
  }
}

const provides = (module: ModuleDefinition, id: ServiceId<never>) =>
  module.providedServices.some(provided => provided.id === id.id);

/** Builds the application's container; every module's static part runs here, in list order. */
export function createAppContainer(modules: readonly ModuleDefinition[]): Mv3Container {
  const container = new Mv3Container();
  container.globalScope.bind($ModuleService).toSingleton(ModuleService);
  container.setLazyResolver(id => () => container.getService($ModuleService).loadServiceAndModule(id));
  const moduleService = container.getService($ModuleService);
  for (const module of modules) moduleService.addKnownModule(module);
  return container;
}
