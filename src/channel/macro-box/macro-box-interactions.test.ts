/*
 * Checks that chooseInteractions puts chosen entries first, ignores unknown ids and leaves out
 * entries that are switched off.
 */
import { expect, test } from 'vitest';
import { chooseInteractions, macroBoxInteractions } from './macro-box-interactions.ts';

/**
 * A leading "-" switches an entry off: "slap -kiss" gives slap with active true and kiss with
 * active false.
 */
const entries = (text: string) => text.split(' ').map(word => ({ id: word.replace('-', ''), active: word[0] !== '-' }));
const inOrder = macroBoxInteractions.map(({ id }) => id);
const without = (...ids: string[]) => inOrder.filter(id => !ids.includes(id));

test.each([
  ['no chosen entries', [], inOrder],
  [
    'some chosen entries, one of them unknown',
    entries('slap highfive kiss'),
    ['slap', 'kiss', ...without('slap', 'kiss')],
  ],
  ['some entries switched off', entries('slap -kiss -cake'), ['slap', ...without('slap', 'kiss', 'cake')]],
])('orders the interactions with %s', (_case, chosen, expected) => {
  expect(chooseInteractions(chosen).map(({ id }) => id)).toEqual(expected);
});
