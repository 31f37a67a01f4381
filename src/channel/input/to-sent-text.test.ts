import { expect, test } from 'vitest';
import { toSentText } from './to-sent-text.ts';

test.each([
  ['  Hallo\n{@Basti}  da  ', 'Hallo#{@Basti}  da'],
  ['/w  {@Basti}', '/w Basti'],
  ['/go   {^Flirt}', '/go  Flirt'],
  ['/p {@Basti},{@Clara}:komm  zu  {^Flirt}', '/p Basti,Clara:komm  zu  {^Flirt}'],
  ['/p  {@Basti}', '/p Basti'],
  ['/me ruft:  {@Basti}', '/me ruft: Basti'],
])('%j is sent as %j', (typed, sent) => {
  expect(toSentText(typed)).toBe(sent);
});
