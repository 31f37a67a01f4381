import { expect, test } from 'vitest';
import { SyncedQueryCache } from './synced-query-cache.ts';

const add = (letter: string) => (current: unknown) => `${current}${letter}`;

test.each<[string, (cache: SyncedQueryCache) => void, string | undefined]>([
  [
    'an update changes the answer',
    cache => {
      cache.expect('key')('a');
      cache.update('key', add('b'));
    },
    'ab',
  ],
  [
    'an answer gets the updates since its request',
    cache => {
      const take = cache.expect('key');
      cache.update('key', add('b'));
      take('a');
    },
    'ab',
  ],
  [
    'an older answer is ignored, unless the later request has failed',
    cache => {
      const takes = [cache.expect('key'), cache.expect('key'), cache.expect('key')];
      cache.update('key', add('b'));
      takes[2]!(undefined);
      takes[1]!('a');
      takes[0]!('old');
    },
    'ab',
  ],
  ['there is nothing to update before the first answer', cache => cache.update('key', add('b')), undefined],
])('%s', (_case, act, data) => {
  const cache = new SyncedQueryCache();
  cache.subscribe('key', () => {});
  act(cache);
  expect(cache.read('key')).toBe(data);
});
