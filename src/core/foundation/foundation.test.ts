/*
 * Pins down behaviour of the foundation helpers that is easy to break by accident: the order of
 * disposal, removal during an event, the depth of comparisons, and which objects keep their
 * identity. Each test builds its own data. The debounce test also replaces the global timers, and
 * has to restore them at its end.
 */
import { expect, test, vi } from 'vitest';
import { ComputeCache } from './caches.ts';
import { debounce } from './debounce.ts';
import { deepMerge } from './deep-merge.ts';
import { Disposable, type DisposableLike } from './disposable.ts';
import { equalToDepth } from './equal-to-depth.ts';
import { EventEmitter } from './event-emitter.ts';
import { getAtPath } from './get-at-path.ts';
import { errorResult, okResult } from './result.ts';

test('a disposer disposes all functions and objects that it tracks, oldest first', () => {
  const ended: string[] = [];
  const end = (name: string) => ({ dispose: () => void ended.push(name) });
  const dispose = Disposable.fn();
  const untracked = () => void ended.push('untracked');
  // Covers an object, a function, an array, a set and a missing value. `track` has to return the
  // same value for each, even for undefined.
  const started: DisposableLike[] = [end('a'), () => void ended.push('b'), [end('c')], new Set([end('d')]), undefined];
  for (const each of started) expect(dispose.track(each)).toBe(each);
  dispose.track(untracked);
  // Only works if both calls turn the function into the same disposable.
  dispose.untrack(untracked);

  expect(dispose.disposed).toBe(false);
  dispose();
  // The second call must not end anything again, so each name appears once below.
  dispose.dispose();
  expect(ended).toEqual(['a', 'b', 'c', 'd']);
  expect(dispose.disposed).toBe(true);
});

test("handlers removed during an event aren't called, and handlers for a single event are called once", async () => {
  const emitter = new EventEmitter<[number]>();
  const calls: string[] = [];
  emitter.one(value => {
    calls.push(`once ${value}`);
    // `second` is declared further down, which works because the handler first runs at `emit`.
    second.dispose();
  });
  const second = emitter.sub(() => void calls.push('second'));
  emitter.sub(value => void calls.push(`third ${value}`));
  // Subscribes through `one`, so it resolves to 1 and ignores the second event.
  const next = emitter.asEvent().waitOne();

  emitter.emit(1);
  emitter.emit(2);
  expect(calls).toEqual(['once 1', 'third 1', 'third 2']);
  expect(await next).toBe(1);
});

test('results pass on errors unchanged, and convert data that contains an error to one', () => {
  const failed = errorResult('lost');
  expect(failed.map(() => 1)).toBe(failed);
  expect(okResult({ error: 'FULL' }).selectErrorKind('error').unwrapError()).toEqual({ kind: 'FULL' });
  expect(okResult({ error: null, id: 4 }).selectError('error').select('id').unwrap()).toBe(4);
  expect(okResult(2).match({ ok: value => value + 1, error: 0 })).toBe(3);
  expect(() => failed.unwrap()).toThrow('Could not unwrap result.');
});

// In the first row, depth 1 leaves 0 for the field `a`, where two distinct objects count as
// different. In the third, `depths` gives `a` a depth of 2 instead. The fourth has equally many
// keys but other names, and the last two follow `Object.is`.
test.each([
  [{ a: { b: 1 } }, { a: { b: 1 } }, undefined, 1, false],
  [{ a: { b: 1 } }, { a: { b: 1 } }, undefined, 2, true],
  [{ a: { b: 1 } }, { a: { b: 1 } }, { a: 2 }, 1, true],
  [{ a: undefined }, { b: undefined }, undefined, 1, false],
  [Number.NaN, Number.NaN, undefined, 0, true],
  [0, -0, undefined, 1, false],
])('%j and %j with depths %j at depth %i: %s', (a, b, depths, depth, expected) => {
  expect(equalToDepth(a, b, depths, depth)).toBe(expected);
});

test.each([
  [undefined, 'Anna'],
  [{ takesNull: true }, null],
])('merging with %j keeps what the patch leaves out and replaces lists whole', (options, nick) => {
  const base = { loyalty: { level: 0, state: 'OK' }, badges: [1, 2], nick: 'Anna' as string | null, other: { id: 2 } };
  const patch = { loyalty: { level: 1 }, badges: [3], nick: null, extra: true };
  const merged = deepMerge(base, patch, options);
  expect(merged).toEqual({ loyalty: { level: 1, state: 'OK' }, badges: [3], nick, other: { id: 2 }, extra: true });
  // Records that the patch doesn't mention are shared with the base, not copied.
  expect(merged.other).toBe(base.other);
  expect(base.loyalty.level).toBe(0);
});

test('a missing property at the end of a path is undefined, and a missing object on the way is an error', () => {
  expect(getAtPath({ a: {} }, ['a', 'b'])).toBeUndefined();
  expect(() => getAtPath({ a: null }, ['a', 'b'])).toThrow('Invalid path');
});

test('a compute cache keeps the values that were used last', () => {
  const compute = vi.fn((name: string) => ({ name }));
  const cache = new ComputeCache((name: string) => name, compute);
  const anna = cache.getEntry('Anna');
  cache.getEntry('Ben');
  cache.markAllAsUnused();
  cache.getEntry('Anna');
  cache.deleteUnused();
  expect(cache.getEntry('Anna')).toBe(anna);
  cache.getEntry('Ben');
  // Once for Anna and twice for Ben, whose entry `deleteUnused` removed in between.
  expect(compute).toHaveBeenCalledTimes(3);
});

test('debounce runs with the latest call, or with `leading` at the first one', () => {
  vi.useFakeTimers();
  const run = vi.fn();
  for (const leading of [false, true]) {
    const debounced = debounce(run, 200, leading);
    debounced('first');
    debounced('last');
    // Lets the timer run out. With `leading`, this must not add a second call.
    vi.advanceTimersByTime(200);
  }
  expect(run.mock.calls).toEqual([['last'], ['first']]);
  vi.useRealTimers();
});
