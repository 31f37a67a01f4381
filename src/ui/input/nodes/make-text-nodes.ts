import { $createLineBreakNode, $createTextNode, type LexicalNode } from 'lexical';

/** Makes a text with line breaks of its own out of a plain one. */
export function makeTextNodes(text: string): LexicalNode[] {
  return text
    .split(/\r?\n/)
    .flatMap((line, index) => [
      ...(index > 0 ? [$createLineBreakNode()] : []),
      ...(line ? [$createTextNode(line)] : []),
    ]);
}
