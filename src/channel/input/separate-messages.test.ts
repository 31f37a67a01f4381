import { expect, test } from 'vitest';
import { separateMessages } from './separate-messages.ts';

test.each([
  ['lines without a command', ['eins', 'zwei'], 'eins\nzwei', ['eins\nzwei']],
  ['a corrected command', ['eins', ' /p Bsati:geheim'], 'eins\n /p Basti:geheim', ['eins', ' /p Basti:geheim']],
  [
    'a command with an added line',
    ['eins', '/p Basti:zwei'],
    'eins\n/p Basti:zwei\nund mehr',
    ['eins', '/p Basti:zwei\nund mehr'],
  ],
  ['a half-typed text that has grown', ['/d', '/d', 'ne'], '/d\n/d\nneu', ['/d', '/d', 'neu']],
  ['a command typed later', ['eins'], 'So geht es:\n/go Flirt', ['So geht es:\n/go Flirt']],
])('separates %s correctly', (_case, returned, text, expected) => {
  expect(separateMessages(text, returned)).toEqual(expected);
});
