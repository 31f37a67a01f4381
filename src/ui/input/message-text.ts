import { $isTextNode, type LexicalNode } from 'lexical';
import { isMentionNode } from './nodes/mention-node.ts';
import { isSmileyNode } from './nodes/smiley-node.ts';

/** Zero-width space that marks where a keyboard is about to compose a word. It is never sent. */
const placeholder = '\u200b';

/** Returns the text of the nodes in the format that the service expects. */
export const getMessageText = (nodes: readonly LexicalNode[]): string =>
  nodes.map(messageTextOf).join('').replaceAll(placeholder, '');

function messageTextOf(node: LexicalNode, index: number, nodes: readonly LexicalNode[]): string {
  if (isMentionNode(node)) return node.getMessageText();
  const text = node.getTextContent();
  // ":double" belongs to the code of the smiley before it, so no space may separate them.
  const doublesSmiley = $isTextNode(node) && isSmileyNode(nodes[index - 1]) && text.startsWith(' :double');
  return doublesSmiley ? text.trimStart() : text;
}
