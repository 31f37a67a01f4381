import { memberMemory } from '#core/storage/member-memory.ts';

/** The rows at which lists were left, by list id and `param`. */
const startIndexes = memberMemory(new Map<string, Map<string, number>>());

export const startIndexStore = {
  persist(startIndex: number, listId: string, param: string): void {
    const indexes = startIndexes.get(listId) ?? new Map<string, number>();
    startIndexes.set(listId, indexes.set(param, startIndex));
  },

  /** With `resetOnParamChange`, positions stored for any other `param` are deleted. */
  getStartIndex(listId: string, param: string, resetOnParamChange: boolean): number {
    const indexes = startIndexes.get(listId);
    if (resetOnParamChange && indexes && [...indexes.keys()].some(other => other !== param)) indexes.clear();
    return indexes?.get(param) ?? 0;
  },
};
