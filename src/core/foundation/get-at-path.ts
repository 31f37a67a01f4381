import { AssertionError } from './assertion-error.ts';

/** Returns the value at a path of field names. Throws if any field but the last is missing. */
export function getAtPath(value: unknown, path: readonly string[]): unknown {
  let reached = value;
  for (const name of path) {
    if (reached === null || (typeof reached !== 'object' && typeof reached !== 'function')) {
      throw new AssertionError('Invalid path');
    }
    reached = (reached as Record<string, unknown>)[name];
  }
  return reached;
}
