import { $getNearestNodeFromDOMNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/** Moves the caret to the nearer side of a pressed smiley. The browser itself doesn't place a caret in a picture. */
export function moveCaretBesideSmiley({ target, clientX }: MouseEvent): boolean {
  const smiley = target instanceof Element ? target.closest('.SmileyToken') : null;
  const node = smiley && $getNearestNodeFromDOMNode(smiley);
  if (!smiley || !isSmileyNode(node)) return false;
  const { left, width } = smiley.getBoundingClientRect();
  if (clientX < left + width / 2) node.selectPrevious();
  else node.selectNext(0, 0);
  return true;
}
