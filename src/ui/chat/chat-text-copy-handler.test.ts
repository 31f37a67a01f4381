import { expect, test } from 'vitest';
import { holdsWholeText } from './chat-text-copy-handler.tsx';

test.each([
  ['Hallo Alma', 'Hallo Alma', true],
  ['Hallo\nAlma\nGern', 'HalloAlma', true],
  ['Hallo', 'Hallo Alma', false],
  ['Alma', 'Hallo Alma', false],
  ['\n ', ' ', false],
  ['Gern', '', false],
])('copying %j from the message %j names its sender: %j', (selection, text, isWhole) => {
  expect(holdsWholeText(selection, text)).toBe(isWhole);
});
