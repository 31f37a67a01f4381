import { expect, test } from 'vitest';
import { parseSelectionMarkers } from './parse-selection-markers.ts';

test.each([
  ['Hallo [Name]!', 'Hallo Name!', 'Name'],
  ['[a] [b]', 'a [b]', 'a'],
  ['a] [b]', 'a] b', 'b'],
  ['a [b', 'a b', undefined],
  ['a ]b', 'a ]b', undefined],
])('%j reads as %j with %j selected', (marked, text, selected) => {
  const parsed = parseSelectionMarkers(marked);
  expect(parsed.text).toBe(text);
  expect(parsed.selection && text.slice(parsed.selection.start, parsed.selection.end)).toBe(selected);
});
