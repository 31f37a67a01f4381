import type { Mv3Container } from '../container/mv3-container.ts';
import type { ServiceId, ServiceIdMap } from '../container/service-id.ts';
import { fetchPatiently } from './fetch-patiently.ts';

/** The part of a module that is fetched when it is first needed. */
interface LoadablePart {
  registerServices(container: Mv3Container): void | Promise<void>;
}

interface ModuleDeclaration {
  readonly name: string;
  readonly dependencies?: readonly (ModuleDefinition | undefined)[];
  readonly loadEvent?: 'onLogin' | 'onDemand';
  /** Runs once, when the module becomes known, before anything of it is loaded. */
  readonly loadStatic?: (container: Mv3Container) => void;
  readonly providedServices?: ServiceIdMap;
  readonly load: ((container: Mv3Container) => void | Promise<void>) | { readonly from: () => Promise<LoadablePart> };
  /** Fetches what the member sees first. It is called while they log in. */
  readonly prefetchScreen?: () => Promise<unknown>;
}

type FetchPart = () => Promise<LoadablePart>;

/** A feature as the container sees it: what it provides, what it leans on, and how to get its code. */
export class ModuleDefinition {
  readonly name: string;
  readonly dependencies: readonly ModuleDefinition[];
  readonly activationMode: 'onLogin' | 'onDemand';
  readonly loadStatic: (container: Mv3Container) => void;
  readonly providedServices: readonly ServiceId<never>[];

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
    this.prefetchScreen = declaration.prefetchScreen ?? (async () => {});
    this.providedServices = Object.values(declaration.providedServices ?? {});
    this.fetchPart = typeof load === 'function' ? async () => ({ registerServices: load }) : fetchOnce(load.from);
  }

  /** Gets the module's files, and those of its dependencies, on their way before anybody needs them. */
  prefetch(): void {
    this.fetchPart().catch(() => {}); // loading tries again, and reports
    for (const dependency of this.dependencies) dependency.prefetch();
    this.prefetchScreen().catch(() => {}); // showing it tries again
  }

  async load(container: Mv3Container): Promise<void> {
    const part = await fetchPatiently(this.fetchPart);
    await part.registerServices(container);
  }
}

/**
 * What has arrived is there at once: even for a file that it holds, `import()` queues behind whatever the page is doing,
 * and the modules of a login wait for each other in long chains.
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
