import { $getNearestNodeFromDOMNode, $getSelection } from 'lexical';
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

/**
 * Moves the caret in front of a smiley that it has entered. With the Home key, Firefox moves it into a smiley at the
 * start of the line, where the editor ignores typed text.
 */
export function moveCaretOutOfSmiley(): void {
  if ($getSelection()) return;
  const place = getSelection()?.anchorNode;
  const node = place && $getNearestNodeFromDOMNode(place);
  if (isSmileyNode(node)) node.selectPrevious();
}
