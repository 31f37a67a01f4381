type DepthByKey = Readonly<Record<string, number>>;

/**
 * Compares two values field by field, down to a certain depth. `depths` overrides the depth for single top-level keys.
 */
export function equalToDepth(a: unknown, b: unknown, depths?: DepthByKey, depth = 1): boolean {
  if (Object.is(a, b)) return true;
  if (depth <= 0 && !depths) return false;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;

  const keys = Object.keys(a);
  if (keys.length !== Object.keys(b).length) return false;
  return keys.every(
    key =>
      Object.hasOwn(b, key) &&
      equalToDepth(
        (a as Record<string, unknown>)[key],
        (b as Record<string, unknown>)[key],
        undefined,
        depths?.[key] ?? depth - 1,
      ),
  );
}

export const shallowEqual = (a: unknown, b: unknown) => equalToDepth(a, b);
