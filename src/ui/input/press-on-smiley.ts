import { $getNearestNodeFromDOMNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/** The page itself finds no place for the caret in a picture. It goes to the nearer side. */
export function moveCaretBesideSmiley({ target, clientX }: MouseEvent): boolean {
  const smiley = target instanceof Element ? target.closest('.SmileyToken') : null;
  const node = smiley && $getNearestNodeFromDOMNode(smiley);
  if (!smiley || !isSmileyNode(node)) return false;
  const { left, width } = smiley.getBoundingClientRect();
  if (clientX < left + width / 2) node.selectPrevious();
  else node.selectNext(0, 0);
  return true;
}
