/** Everything that modules remember between screens. Services don't need this, since they end with the login. */
const memories = new Set<{ clear(): void }>();

/**
 * For a memory that outlives screens and services: it is emptied at the logout, so the next member finds nothing of it.
 */
export function memberMemory<TMemory extends { clear(): void }>(memory: TMemory): TMemory {
  memories.add(memory);
  return memory;
}

export function forgetMember(): void {
  for (const memory of memories) memory.clear();
}
