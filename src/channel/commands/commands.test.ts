import { expect, test } from 'vitest';
import { splitActions } from './split-actions.ts';
import { stripChannelNamePrefixes } from './strip-channel-name-prefixes.ts';

test.each([
  ['sid~promo123:+Lobby', 'Lobby'],
  ['?Flirt', 'Flirt'],
  ['+?Flirt', '?Flirt'],
  ['Musik: laut', 'Musik: laut'],
  ['sid~a:', ''],
])('"/go %s" leads to "%s"', (parameter, name) => {
  expect(stripChannelNamePrefixes(parameter)).toBe(name);
});

test.each([
  ['/me winkt|/go Lobby', ['/me winkt', '/go Lobby']],
  ['|/me winkt', ['', '/me winkt']],
  ['a\\|b', ['a\\|b']],
])('%j holds the commands %j', (text, commands) => {
  expect(splitActions(text)).toEqual(commands);
});
