/*
 * Checks how favourites are read from an untyped report, and when an app counts as removed from
 * them. The reports here mix usable and broken entries, because one bad entry must not spoil the
 * others.
 */
import { expect, test } from 'vitest';
import { type FavoriteApp, isFormerFavorite, readFavoriteApps } from './favorite-apps.ts';

test('only favourites that can be shown are read from the report of the page', () => {
  const pellix = {
    name: 'Pellix',
    sidebarIcon: 'dice...recolor_$COLOR.svg',
    badgeCount: 3,
    openCommand: '/apps $SID:a',
  };
  // An empty name, null and a bare string are dropped. Ludo stays because it has a name: its badge
  // count of the wrong type becomes 0, and its unusable command becomes undefined.
  const favoriteApps = [pellix, { name: '' }, null, 'Trovania', { name: 'Ludo', badgeCount: '9', openCommand: {} }];
  expect(readFavoriteApps({ favoriteApps })).toEqual([
    {
      name: 'Pellix',
      iconUrl: expect.stringMatching(/\/pics\/dice\.svg$/),
      badgeCount: 3,
      openCommand: '/apps mv3Sidebar:a',
    },
    { name: 'Ludo', iconUrl: undefined, badgeCount: 0, openCommand: undefined },
  ]);
  // Undefined means that there is no list at all, which differs from an empty list.
  for (const state of [undefined, [], { favoriteApps: 'Pellix' }]) expect(readFavoriteApps(state)).toBeUndefined();
});

/**
 * Turns "AB" into two apps named A and B. The cast is enough because isFormerFavorite reads only
 * the names.
 */
const list = (names: string | undefined) => names?.split('').map(name => ({ name }) as FavoriteApp);

test.each([
  { before: 'AB', now: 'B', isFormer: true },
  { before: 'AB', now: 'BA', isFormer: false },
  { before: 'B', now: 'C', isFormer: false },
  { before: undefined, now: 'B', isFormer: false },
  { before: 'A', now: undefined, isFormer: false },
])('after the favourites $before became $now, A is a former one: $isFormer', ({ before, now, isFormer }) => {
  expect(isFormerFavorite('A', list(before), list(now))).toBe(isFormer);
});
