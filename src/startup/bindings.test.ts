import { expect, test, vi } from 'vitest';
import { BindingScope } from '#core/container/binding-scope.ts';
import type { Container } from '#core/container/container.ts';
import type { Dependency, InjectableClass } from '#core/container/dependencies.ts';
import { $Mv3Container, type Mv3Container } from '#core/container/mv3-container.ts';
import type { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $ModuleService } from '#core/modules/module-service.ts';
import { appModules } from './app-modules.ts';
import { coreModule } from './core-module.ts';

// Some files read the page's address when they are imported.
vi.hoisted(() => vi.stubGlobal('location', new URL('http://localhost')));

interface Bound {
  readonly id: string;
  readonly isPageWide: boolean;
  /** Undefined for constants and factories. */
  readonly Class?: InjectableClass<unknown>;
  readonly needs: readonly Dependency[];
}

/** Returns the bindings that a module registers, without creating any services. */
async function listBindings(bind: (container: Mv3Container) => unknown): Promise<Bound[]> {
  const bound: Bound[] = [];
  const listScope = (isPageWide: boolean) => {
    const container: Partial<Container> = {
      bindClass: ({ id }, Class) =>
        void bound.push({ id, isPageWide, Class, needs: 'inject' in Class ? Class.inject : [] }),
      bindConstant: ({ id }) => void bound.push({ id, isPageWide, needs: [] }),
      bindFactory: ({ id }, needs) => void bound.push({ id, isPageWide, needs: Object.values(needs) }),
      bindAutostart: () => {},
      unbind: () => {},
    };
    return new BindingScope({ add: binding => binding(container as Container) });
  };
  await bind({ globalScope: listScope(true), loggedInScope: listScope(false) } as Mv3Container);
  return bound;
}

function withDependencies(modules: Iterable<ModuleDefinition>, found = new Set<ModuleDefinition>()) {
  for (const module of modules) {
    if (!found.has(module)) withDependencies(module.dependencies, found.add(module));
  }
  return found;
}

/**
 * Returns all services with a wrong number of dependencies or a missing one. Lazy dependencies may be missing, because
 * their feature may not exist yet.
 */
function findFaults(services: readonly Bound[], available: readonly Bound[]): string[] {
  return services.flatMap(({ id, isPageWide, Class, needs }) => [
    ...(Class && Class.length !== needs.length
      ? [`${id} has ${Class.length} parameters, but injects ${needs.length} services`]
      : []),
    ...needs
      .filter(need => 'id' in need)
      .filter(need => !available.some(other => other.id === need.id && (other.isPageWide || !isPageWide)))
      .map(need => `${id} needs ${need.id}`),
  ]);
}

test('each service can be created as soon as its module is loaded, in any order of the modules', async () => {
  const fromStart: Bound[] = [$Mv3Container, $ModuleService].map(({ id }) => ({ id, isPageWide: true, needs: [] }));
  const loaded = new Map<ModuleDefinition, Bound[]>();
  for (const module of withDependencies([coreModule, ...appModules])) {
    fromStart.push(...(await listBindings(container => module.loadStatic(container))));
    loaded.set(module, await listBindings(container => module.load(container)));
  }
  expect(findFaults(fromStart, fromStart)).toEqual([]);
  for (const [module, services] of loaded) {
    const reachable = [...withDependencies([module])].flatMap(other => loaded.get(other)!);
    expect(findFaults(services, [...fromStart, ...reachable]), module.name).toEqual([]);
  }
}, 30_000);
