import { AssertionError } from '../foundation/assertion-error.ts';
import { type Dependency, defined, type InjectableClass } from './dependencies.ts';
import { defineServiceId, type ServiceId, type ServiceIdMap, type ServicesOf } from './service-id.ts';

/** Every service that starts with its scope is bound a second time under this id. */
export const $autostart = defineServiceId<unknown>('$autostart');

/** Bound for each component model in its own small container. */
export const $props = defineServiceId<object>('$props');

type LazyResolver = (id: ServiceId<never>) => () => Promise<unknown>;

/** What stands under an id: an instance, or the way to make it on first use. */
class Entry {
  private isMaking = false;

  constructor(
    readonly id: ServiceId<never>,
    private make: ((owner: Container) => unknown) | null,
    private instance?: unknown,
  ) {}

  get held(): unknown {
    return this.make ? undefined : this.instance;
  }

  resolve(owner: Container): unknown {
    if (!this.make) return this.instance;
    if (this.isMaking) throw new AssertionError(`Services need each other in a circle: ${this.id.id}`);
    this.isMaking = true;
    try {
      this.instance = this.make(owner);
      this.make = null;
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
 * Holds services by id and makes them on first use. A lookup goes on in the parent,
 * and a service is always built from the container that owns its binding,
 * so that a page-wide service can never hold on to one of the logged-in member.
 */
export class Container {
  private entries: Map<string, Entry[]> | undefined;
  private lazyResolver: LazyResolver | undefined;

  constructor(private readonly parent?: Container) {}

  bindClass<TService>(id: ServiceId<never>, Class: InjectableClass<TService>): void {
    this.add(id, new Entry(id, owner => owner.construct(Class)));
  }

  bindConstant(id: ServiceId<never>, value: unknown): void {
    this.add(id, new Entry(id, null, value));
  }

  bindFactory<TMap extends ServiceIdMap>(
    id: ServiceId<never>,
    needs: TMap,
    make: (needs: ServicesOf<TMap>) => unknown,
  ) {
    this.add(id, new Entry(id, owner => make(resolveServiceMap(needs, owner))));
  }

  bindAutostart(id: ServiceId<never>): void {
    this.add($autostart, new Entry($autostart, owner => owner.get(id)));
  }

  unbind(id: ServiceId<never>): void {
    this.entries?.delete(id.id);
  }

  setLazyResolver(resolver: LazyResolver): void {
    this.lazyResolver = resolver;
  }

  get<TService>(id: ServiceId<TService>): TService {
    const owner = this.ownerOf(id);
    if (!owner) throw new AssertionError(`No service is bound under ${defined(id).id}.`);
    const [entry, second] = owner.ownEntries(id);
    if (second) throw new AssertionError(`Several services are bound under ${id.id}.`);
    return entry!.resolve(owner) as TService;
  }

  getAll<TService>(id: ServiceId<TService>): readonly TService[] {
    const owner = this.ownerOf(id);
    return owner ? owner.ownEntries(id).map(entry => entry.resolve(owner) as TService) : [];
  }

  construct<TService>(Class: InjectableClass<TService>): TService {
    const needs = 'inject' in Class ? (Class.inject as readonly Dependency[]) : [];
    return new (Class as new (...needs: unknown[]) => TService)(...needs.map(need => this.resolveNeed(defined(need))));
  }

  /** Makes the services that start with their scope; one that fails doesn't keep the others from starting. */
  startAutostartServices(): void {
    const errors: unknown[] = [];
    for (const entry of this.ownEntries($autostart)) {
      try {
        entry.resolve(this);
      } catch (error) {
        errors.push(error);
      }
    }
    if (errors.length > 0) throw errors[0];
  }

  /** The instances made or given so far, id by id as first bound. */
  get heldInstances(): readonly unknown[] {
    const held: unknown[] = [];
    for (const [id, entries] of this.entries ?? []) {
      if (id !== $autostart.id)
        held.push(...entries.map(entry => entry.held).filter(instance => instance !== undefined));
    }
    return held;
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

  private ownEntries(id: ServiceId<never>): readonly Entry[] {
    return this.entries?.get(id.id) ?? [];
  }

  private ownerOf(id: ServiceId<never>): Container | undefined {
    if (this.entries?.has(defined(id).id)) return this;
    return this.parent?.ownerOf(id);
  }
}

export function resolveServiceMap<TMap extends ServiceIdMap>(ids: TMap, container: Container): ServicesOf<TMap> {
  const services: Record<string, unknown> = {};
  for (const name in ids) services[name] = container.get(ids[name]!);
  return services as ServicesOf<TMap>;
}
