/** All caches registered with `memberMemory`. Services don't need this, because they are disposed at the logout. */
const memories = new Set<{ clear(): void }>();

/**
 * Registers a cache that is stored outside of components and services. It is cleared at the logout, so that the next
 * member doesn't see its content.
 */
export function memberMemory<TMemory extends { clear(): void }>(memory: TMemory): TMemory {
  memories.add(memory);
  return memory;
}

export function forgetMember(): void {
  for (const memory of memories) memory.clear();
}
