import type { EditorState } from 'lexical';
import { expect, test } from 'vitest';
import { addToInputHistory, clearInputHistory, getInputHistory } from './input-history.ts';

test('keeps the last five texts of each member as they were typed', () => {
  const send = (userId: string, ...texts: string[]) => {
    for (const text of texts) addToInputHistory(userId, text, {} as EditorState);
  };
  const textsOf = (userId: string) => getInputHistory(userId).map(({ text }) => text);
  send('anna', 'a', 'b  c', 'd', 'e', 'b c', '{@Ben} und {@Anna Lena} in {^Flirt}', 'f', '{}');
  send('ben', 'x');
  expect(textsOf('anna')).toEqual(['e', 'b c', '@Ben und @Anna Lena in #Flirt', 'f', '{}']);
  expect(textsOf('ben')).toEqual(['x']);
  clearInputHistory();
  expect(textsOf('anna')).toEqual([]);
});
