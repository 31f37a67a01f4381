import { $createLineBreakNode, $createTextNode, type LexicalNode } from 'lexical';

/** Converts plain text to editor nodes, with nodes for its line breaks. */
export function makeTextNodes(text: string): LexicalNode[] {
  return text
    .split(/\r?\n/)
    .flatMap((line, index) => [
      ...(index > 0 ? [$createLineBreakNode()] : []),
      ...(line ? [$createTextNode(line)] : []),
    ]);
}
