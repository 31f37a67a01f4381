import type { Mv3Container } from '../container/mv3-container.ts';
import type { ServiceId, ServiceIdMap } from '../container/service-id.ts';
import { fetchWithRetries } from './fetch-with-retries.ts';

/** The part of a module that is loaded when it is first needed. */
interface LoadablePart {
  registerServices(container: Mv3Container): void | Promise<void>;
}

interface ModuleDeclaration {
  readonly name: string;
  readonly dependencies?: readonly (ModuleDefinition | undefined)[];
  readonly loadEvent?: 'onLogin' | 'onDemand';
  /** Called once when the page starts, before the module is loaded. */
  readonly loadStatic?: (container: Mv3Container) => void;
  readonly providedServices?: ServiceIdMap;
  readonly load: ((container: Mv3Container) => void | Promise<void>) | { readonly from: () => Promise<LoadablePart> };
  /** A service that starts before those of all other modules, because the first screen waits for it. */
  readonly startsFirst?: ServiceId<never>;
  /** Loads the code of the screen that members see first. Called while they log in. */
  readonly prefetchScreen?: () => Promise<unknown>;
}

type FetchPart = () => Promise<LoadablePart>;

/** Describes a feature: the services that it provides, its dependencies, and how to load it. */
export class ModuleDefinition {
  readonly name: string;
  readonly dependencies: readonly ModuleDefinition[];
  readonly activationMode: 'onLogin' | 'onDemand';
  readonly loadStatic: (container: Mv3Container) => void;
  readonly providedServices: readonly ServiceId<never>[];
  readonly startsFirst: ServiceId<never> | undefined;

  private readonly fetchPart: FetchPart;
  private readonly prefetchScreen: () => Promise<unknown>;

  constructor(declaration: ModuleDeclaration) {
    const { name, dependencies = [], loadEvent = 'onDemand', loadStatic = () => {}, load } = declaration;
    this.name = name;
    this.dependencies = dependencies.filter(module => module !== undefined && module !== null);
    if (this.dependencies.length < dependencies.length) {
      console.warn(
        'Nullish modules were given as dependency, are dependency mocked? Should not happen outside of tests.',
      );
    }
    this.activationMode = loadEvent;
    this.loadStatic = loadStatic;
    this.startsFirst = declaration.startsFirst;
    this.prefetchScreen = declaration.prefetchScreen ?? (async () => {});
    this.providedServices = Object.values(declaration.providedServices ?? {});
    this.fetchPart = typeof load === 'function' ? async () => ({ registerServices: load }) : fetchOnce(load.from);
  }

  /** Requests the files of the module and its dependencies in advance. */
  prefetch(): void {
    this.fetchPart().catch(() => {}); // repeated and reported when the module is loaded
    for (const dependency of this.dependencies) dependency.prefetch();
    this.prefetchScreen().catch(() => {}); // repeated when the screen is shown
  }

  async load(container: Mv3Container): Promise<void> {
    const part = await fetchWithRetries(this.fetchPart);
    await part.registerServices(container);
  }
}

/**
 * Returns a function that calls `fetchPart` once and then always returns the same promise. Even for a loaded file, a
 * second `import()` would wait for the page's other work, which delays a login with its many dependent modules.
 */
function fetchOnce(fetchPart: FetchPart): FetchPart {
  let fetched: Promise<LoadablePart> | undefined;
  return () => {
    fetched ??= fetchPart().catch(error => {
      fetched = undefined;
      throw error;
    });
    return fetched;
  };
}
