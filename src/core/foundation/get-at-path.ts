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

/** Returns a copy of the records along the path, with another value at its end. */
export function replaceAtPath(value: unknown, [name, ...rest]: readonly string[], replacement: unknown): unknown {
  if (name === undefined) return replacement;
  const record = value as Record<string, unknown>;
  return { ...record, [name]: replaceAtPath(record[name], rest, replacement) };
}
