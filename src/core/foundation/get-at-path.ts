import { AssertionError } from './assertion-error.ts';

/** Follows member names from a value; only the last one may be missing. */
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
