/*
 * Checks how nicks are spelled in picture paths, and the complete addresses.
 */
import { expect, it } from 'vitest';
import { nickToPicturePath, profilePictureUrl } from './nick-picture.ts';

// After lower-casing, Ä has the code e4, written oe. The emoji consists of two UTF-16 units, hence
// two groups.
it.each([
  ['Tom Ä', 'tom_-_oe'],
  ['Anna-Lena', 'anna_cnlena'],
  ['€uro', '__cakmuro'],
  ['😀', '__nidn__noaa'],
])('spells %s as %s', (nick, path) => {
  expect(nickToPicturePath(nick)).toBe(path);
});

it('puts the picture into the folder of its first letters', () => {
  expect(profilePictureUrl('Tom Ä', 'B/', true, 'msq')).toBe('B/tom/tom_-_oe-pro0msq0p.img?noPicAsFallback=true');
  expect(profilePictureUrl('ab', 'B/')).toBe('B/ab/ab-pro0lsq0p.img');
  expect(profilePictureUrl('', 'B/')).toBeUndefined();
});
