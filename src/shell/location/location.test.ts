import { expect, test } from 'vitest';
import { Location } from './location.ts';

test.each([
  ['/', []],
  ['/channel/42/messenger', ['channel', '42', 'messenger']],
  ['/a//b/', ['a', '', 'b', '']],
])('%s is split into its items and joined again', (pathname, path) => {
  const location = Location.parse(`${pathname}?app=x#end`);
  expect(location).toEqual(new Location(path, '?app=x', '#end'));
  expect(location.getPathString()).toBe(pathname);
  expect(Location.deserialize(location.serialize())).toEqual(location);
});

test('a path must start with a slash', () => {
  expect(() => new Location([]).withPath('channel')).toThrow('Expected pathname "channel" to start with "/"');
});

test.each([
  ['/channel/:id', {}, { params: { id: '5' } }],
  ['/channel/:id', { strict: true }, undefined],
  ['/channel/:id/:next', { strict: true }, { params: { id: '5', next: 'messenger' } }],
  ['/settings/:page', {}, undefined],
  ['/channel/5/messenger/:more', {}, undefined],
])('matches /channel/5/messenger against the pattern %s with %o', (pattern, options, match) => {
  expect(Location.parse('/channel/5/messenger').match(pattern, options)).toEqual(match);
});
