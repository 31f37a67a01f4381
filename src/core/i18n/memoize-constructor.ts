type InstanceCache<TInstance> = Record<string, TInstance>;

/**
 * Returns a function that creates one instance for each combination of arguments and then reuses it. The order of keys
 * in objects doesn't matter. It is fastest if callers store their options in a constant.
 */
export function memoizeConstructor<TArgs extends readonly unknown[], TInstance>(
  Class: new (...args: TArgs) => TInstance,
  cache: InstanceCache<TInstance> = {},
): (...args: TArgs) => TInstance {
  const byLastRecord = new WeakMap<object, { readonly args: TArgs; readonly instance: TInstance }>();

  return (...args) => {
    const last = args[args.length - 1];
    if (!isRecord(last)) return byContent(args);

    const known = byLastRecord.get(last);
    if (known?.args.length === args.length && args.every((arg, index) => arg === known.args[index])) {
      return known.instance;
    }
    const instance = byContent(args);
    byLastRecord.set(last, { args, instance });
    return instance;
  };

  function byContent(args: TArgs): TInstance {
    const key = JSON.stringify(args.map(arg => (isRecord(arg) ? sortedMembers(arg) : arg)));
    cache[key] ??= new Class(...args);
    return cache[key];
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const sortedMembers = (record: Record<string, unknown>) =>
  Object.keys(record)
    .sort()
    .map(name => ({ [name]: record[name] }));
