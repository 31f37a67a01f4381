import { autorun, configure, type IReactionPublic, reaction, runInAction } from 'mobx';

interface EffectOptions {
  /** What the reaction does, readable in a trace. */
  readonly name: string;
}

interface WatchOptions extends EffectOptions {
  readonly fireImmediately?: boolean;
}

type WatchEffect<T> = (value: T, oldValue: T | undefined, handle: IReactionPublic) => void;

/** Observed state changes in named actions only. */
export function configureStateLibrary(): void {
  configure({ enforceActions: 'observed' });
}

export function runNamedAction<T>(name: string, change: () => T): T {
  // runInAction takes no name; an action made for the one call would cost more than it tells
  if (import.meta.env.DEV) return runInAction(Object.defineProperty(() => change(), 'name', { value: name }));
  return runInAction(change);
}

/** Runs now, and again whenever something it read has changed. */
export function observeEffect(options: EffectOptions, effect: (handle: IReactionPublic) => void): () => void {
  return autorun(effect, options);
}

/** Runs the effect in the same run as the test, whenever the test holds. */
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

/** Settles as soon as one of the tests gives an answer; 0 and the empty text are answers. */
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
    // Inside an action the reaction first looks when the action has ended: that look counts too.
    watchValue({ ...options, fireImmediately: true }, expression, (value, _oldValue, handle) => {
      if (settle(value)) handle.dispose();
    });
  });
}
