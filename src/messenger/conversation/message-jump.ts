import { memberMemory } from '#core/storage/member-memory.ts';

const jumps = memberMemory(new Set<number>());

/** Names a press that leads to a message, so that a second press on the same one leads there again. */
export function startMessageJump(): number {
  const jump = Date.now();
  jumps.add(jump);
  return jump;
}

/** Whether the press was made since the page was loaded. A reload doesn't repeat what is left of it in the address. */
export const isJumpOfThisPage = (jump: number | undefined): boolean => jump !== undefined && jumps.has(jump);
