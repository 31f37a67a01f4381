import { AssertionError } from '../foundation/assertion-error.ts';
import { attempt } from '../foundation/attempt.ts';
import { Disposable } from '../foundation/disposable.ts';
import { type Dependency, defined, type InjectableClass } from './dependencies.ts';
import { defineServiceId, type ServiceId, type ServiceIdMap, type ServicesOf } from './service-id.ts';

/** Additional id of all services that are created when their scope starts. */
const $autostart = defineServiceId<unknown>('$autostart');

/** The props of a component, bound in the container of its model. */
export const $props = defineServiceId<object>('$props');

type LazyResolver = (id: ServiceId<never>) => () => Promise<unknown>;

/** A binding: either an instance, or the function that creates it on first use. */
class Entry {
  private isMaking = false;

  constructor(
    private readonly id: ServiceId<never>,
    private make: (() => unknown) | undefined,
    public instance?: unknown,
  ) {}

  resolve(): unknown {
    if (!this.make) return this.instance;
    if (this.isMaking) throw new AssertionError(`Services need each other in a circle: ${this.id.id}`);
    this.isMaking = true;
    try {
      this.instance = this.make();
      this.make = undefined;
    } catch (error) {
      if (error instanceof AssertionError && error.message.startsWith('Services need each other')) {
        error.message += ` ← ${this.id.id}`;
      }
      throw error;
    } finally {
      this.isMaking = false;
    }
    return this.instance;
  }
}

/**
 * Holds services by id and creates them on first use. Ids that it doesn't contain are looked up in the parent. A
 * service only gets its dependencies from the container that has its binding, so that a service of the page can't hold
 * one of the logged-in member.
 */
export class Container {
  private entries: Map<string, Entry[]> | undefined;
  private lazyResolver: LazyResolver | undefined;

  constructor(private readonly parent?: Container) {}

  bindClass<TService>(id: ServiceId<never>, Class: InjectableClass<TService>): void {
    this.add(id, new Entry(id, () => this.construct(Class)));
  }

  bindConstant(id: ServiceId<never>, value: unknown): void {
    this.add(id, new Entry(id, undefined, value));
  }

  bindFactory<TMap extends ServiceIdMap>(
    id: ServiceId<never>,
    needs: TMap,
    make: (needs: ServicesOf<TMap>) => unknown,
  ) {
    this.add(id, new Entry(id, () => make(resolveServiceMap(needs, this))));
  }

  bindAutostart(id: ServiceId<never>): void {
    this.add($autostart, new Entry($autostart, () => this.get(id)));
  }

  unbind(id: ServiceId<never>): void {
    this.entries?.delete(id.id);
  }

  setLazyResolver(resolver: LazyResolver): void {
    this.lazyResolver = resolver;
  }

  has(id: ServiceId<never>): boolean {
    return this.findEntries(id) !== undefined;
  }

  get<TService>(id: ServiceId<TService>): TService {
    const entries = this.findEntries(id);
    if (!entries) throw new AssertionError(`No service is bound under ${id.id}.`);
    if (entries.length > 1) throw new AssertionError(`Several services are bound under ${id.id}.`);
    return entries[0]!.resolve() as TService;
  }

  getAll<TService>(id: ServiceId<TService>): readonly TService[] {
    return (this.findEntries(id) ?? []).map(entry => entry.resolve() as TService);
  }

  construct<TService>(Class: InjectableClass<TService>): TService {
    const needs = 'inject' in Class ? (Class.inject as readonly Dependency[]) : [];
    return new (Class as new (...needs: unknown[]) => TService)(...needs.map(need => this.resolveNeed(defined(need))));
  }

  /**
   * Creates the services that start with their scope. If one fails, it is tried again when the next module is loaded.
   */
  startAutostartServices(): void {
    for (const entry of this.entries?.get($autostart.id) ?? []) attempt(() => entry.resolve());
  }

  /**
   * Disposes all services created so far, in the order in which their ids were bound. An error in one doesn't prevent
   * the others from being disposed.
   */
  disposeServices(): void {
    for (const [id, entries] of this.entries ?? []) {
      if (id === $autostart.id) continue;
      for (const { instance } of entries) if (Disposable.is(instance)) attempt(() => instance.dispose());
    }
  }

  private resolveNeed(need: Dependency): unknown {
    if ('many' in need) return this.getAll(need.many);
    if ('lazy' in need) return this.lazyLoader(need.lazy);
    if ('props' in need) return this.get($props);
    return this.get(need);
  }

  private lazyLoader(id: ServiceId<never>): () => Promise<unknown> {
    if (this.lazyResolver) return this.lazyResolver(id);
    if (this.parent) return this.parent.lazyLoader(id);
    throw new AssertionError(`Nothing can load ${id.id}.`);
  }

  private add(id: ServiceId<never>, entry: Entry): void {
    this.entries ??= new Map();
    const entries = this.entries.get(defined(id).id);
    if (entries) entries.push(entry);
    else this.entries.set(id.id, [entry]);
  }

  private findEntries(id: ServiceId<never>): readonly Entry[] | undefined {
    return this.entries?.get(defined(id).id) ?? this.parent?.findEntries(id);
  }
}

export function resolveServiceMap<TMap extends ServiceIdMap>(ids: TMap, container: Container): ServicesOf<TMap> {
  const services: Record<string, unknown> = {};
  for (const name in ids) services[name] = container.get(ids[name]!);
  return services as ServicesOf<TMap>;
}
