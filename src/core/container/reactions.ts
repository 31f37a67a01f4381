import { autorun, configure, type IReactionPublic, reaction, runInAction } from 'mobx';

interface EffectOptions {
  /** Describes the reaction in debugging tools. */
  readonly name: string;
}

interface WatchOptions extends EffectOptions {
  readonly fireImmediately?: boolean;
}

type WatchEffect<T> = (value: T, oldValue: T | undefined, handle: IReactionPublic) => void;

/** Makes MobX warn when an observed value is changed outside of an action. */
export function configureStateLibrary(): void {
  configure({ enforceActions: 'observed' });
}

export function runNamedAction<T>(name: string, change: () => T): T {
  // `runInAction` accepts no name, and creating an action for a single call would be too slow
  if (import.meta.env.DEV) return runInAction(Object.defineProperty(() => change(), 'name', { value: name }));
  return runInAction(change);
}

/** Runs the effect now, and again whenever an observable value that it has read changes. */
export function observeEffect(options: EffectOptions, effect: (handle: IReactionPublic) => void): () => void {
  return autorun(effect, options);
}

/** Runs the effect whenever the condition is true. Values that the effect reads are tracked as well. */
export function observeCondition<T>(options: EffectOptions, test: () => T, effect: (value: NonNullable<T>) => void) {
  return autorun(() => {
    const value = test();
    if (value) effect(value);
  }, options);
}

export function watchValue<T>(options: WatchOptions, expression: () => T, effect: WatchEffect<T>): () => void {
  return reaction(expression, effect, options);
}

export function watchTruthy<T>(options: WatchOptions, expression: () => T, effect: (value: NonNullable<T>) => void) {
  return reaction(
    expression,
    value => {
      if (value) effect(value);
    },
    options,
  );
}

export function watchTruthyOnce<T>(
  options: WatchOptions,
  expression: () => T,
  effect: (value: NonNullable<T>) => void,
) {
  return reaction(
    expression,
    (value, _oldValue, handle) => {
      if (!value) return;
      handle.dispose();
      effect(value);
    },
    options,
  );
}

interface ConditionTests<T, TAnswer> {
  readonly resolveTest: (value: T) => TAnswer | false | null | undefined;
  readonly rejectTest?: (value: T) => unknown;
}

/**
 * Resolves to the first answer of `resolveTest`, or rejects with that of `rejectTest`. While `resolveTest` returns
 * false, null or undefined, it keeps waiting. 0 and '' are valid answers.
 */
export function waitForCondition<T, TAnswer>(
  options: EffectOptions,
  expression: () => T,
  tests: ConditionTests<T, TAnswer>,
): Promise<TAnswer> {
  return new Promise((resolve, reject) => {
    const settle = (value: T): boolean => {
      const answer = tests.resolveTest(value);
      if (answer !== false && answer !== undefined && answer !== null) {
        resolve(answer);
        return true;
      }
      const reason = tests.rejectTest?.(value);
      if (reason) reject(reason);
      return Boolean(reason);
    };
    if (settle(expression())) return;
    // Inside of an action, the first check only happens when the action has ended.
    watchValue({ ...options, fireImmediately: true }, expression, (value, _oldValue, handle) => {
      if (settle(value)) handle.dispose();
    });
  });
}
