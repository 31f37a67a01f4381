import { $getSelection, $isRangeSelection, $isTextNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/**
 * A chosen smiley is followed by a blank. Deleting takes the smiley at once, not the blank first.
 * Tells whether it has deleted something.
 */
export function deleteSmileyBeforeBlank(isBackward: boolean): boolean {
  const selection = $getSelection();
  if (!isBackward || !$isRangeSelection(selection) || !selection.isCollapsed()) return false;

  const { anchor } = selection;
  const node = anchor.getNode();
  if (!$isTextNode(node) || anchor.offset === 0 || node.getTextContent().trim() !== '') return false;
  const before = node.getPreviousSibling();
  (isSmileyNode(before) ? before : node).remove();
  return true;
}
