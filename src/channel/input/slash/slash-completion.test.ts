import { expect, test } from 'vitest';
import { completeCommandWord } from './slash-completion.ts';

test.each([
  [
    '',
    'applist, away, back, buymurvel, ct, d, echtheit, edit, garden, go, hilfe, ig, kiss, me, murvel, p, pet, rose, tb, top distance, trovania, w',
  ],
  ['m', 'm, me, murvel'],
  ['go', 'go'],
  ['p', 'p, pet'],
  ['Go', 'Go'],
])('"/%s" offers %s', (typed, offered) => {
  expect(completeCommandWord(typed).join(', ')).toBe(offered);
});
