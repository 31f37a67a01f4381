import { memberMemory } from '#core/storage/member-memory.ts';

const jumps = memberMemory(new Set<number>());

/** Returns an id for a press that opens a message, so that a second press on the same message scrolls to it again. */
export function startMessageJump(): number {
  const jump = Date.now();
  jumps.add(jump);
  return jump;
}

/**
 * Returns true if the press was made since the page was loaded. After a reload, the address still contains the last
 * one, which must not be repeated.
 */
export const isJumpOfThisPage = (jump: number | undefined): boolean => jump !== undefined && jumps.has(jump);
