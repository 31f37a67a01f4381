import { $isTextNode, type LexicalNode } from 'lexical';
import { isMentionNode } from './nodes/mention-node.ts';
import { isSmileyNode } from './nodes/smiley-node.ts';

/** Holds the place where a keyboard is about to compose a word. */
const placeholder = '\u200b';

/** What the service expects for a line of nodes. */
export const getMessageText = (nodes: readonly LexicalNode[]): string =>
  nodes.map(messageTextOf).join('').replaceAll(placeholder, '');

function messageTextOf(node: LexicalNode, index: number, nodes: readonly LexicalNode[]): string {
  if (isMentionNode(node)) return node.getMessageText();
  const text = node.getTextContent();
  // Belongs to the smiley's code, so no blank may stand between them.
  const doublesSmiley = $isTextNode(node) && isSmileyNode(nodes[index - 1]) && text.startsWith(' :double');
  return doublesSmiley ? text.trimStart() : text;
}
