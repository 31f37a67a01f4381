import { $createLineBreakNode, $createTextNode, createEditor, type LexicalNode } from 'lexical';
import { expect, test } from 'vitest';
import { getMessageText } from './message-text.ts';
import { AutocompleteNode, createAutocompleteNode } from './nodes/autocomplete-node.ts';
import { createMentionNode, MentionNode } from './nodes/mention-node.ts';
import { createSmileyNode, SmileyNode } from './nodes/smiley-node.ts';

const anna = () => createMentionNode({ trigger: '@', text: 'Anna Lena', class: 'user-mention' });
const flirt = () => createMentionNode({ trigger: '#', text: 'Flirt', class: 'channel-mention' });
const quoted = () =>
  createMentionNode({ trigger: '@', text: 'Ben', class: 'user-mention', toMessageFormat: name => `"${name}"` });
const smiley = () => createSmileyNode({ code: ':freu:', data: { images: [] } as never });

test.each<[message: string, makeNodes: () => LexicalNode[]]>([
  ['', () => []],
  ['{@Anna Lena} hallo\ndu', () => [anna(), $createTextNode(' hallo'), $createLineBreakNode(), $createTextNode('du')]],
  ['auf in {^Flirt}', () => [$createTextNode('auf in '), flirt()]],
  ['"Ben"', () => [quoted()]],
  ['{^Flirt}', () => [flirt(), $createTextNode('\u200b')]],
  ['/go Flirt', () => [$createTextNode('/go '), createAutocompleteNode({ text: 'Flirt' })]],
  ['a:freu: b', () => [$createTextNode('a'), smiley(), $createTextNode(' b')]],
  [':freu::double:', () => [smiley(), $createTextNode(' :double:')]],
  ['a :double:', () => [$createTextNode('a'), $createTextNode(' :double:')]],
])('the service gets %j', (message, makeNodes) => {
  const editor = createEditor({ nodes: [MentionNode, SmileyNode, AutocompleteNode] });
  let written: string | undefined;
  editor.update(() => {
    written = getMessageText(makeNodes());
  });
  expect(written).toBe(message);
});
