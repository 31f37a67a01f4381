import { $getSelection, $isRangeSelection, $isTextNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/**
 * A chosen smiley is followed by a blank. Deleting takes the smiley at once, not the blank first.
 * Tells whether it has deleted something.
 */
export function deleteSmileyBeforeBlank(isBackward: boolean): boolean {
  const selection = $getSelection();
  if (!isBackward || !$isRangeSelection(selection) || !selection.isCollapsed()) return false;

  const node = selection.anchor.getNode();
  if (!$isTextNode(node) || node.getTextContent().trim() !== '') return false;
  const before = node.getPreviousSibling();
  (isSmileyNode(before) ? before : node).remove();
  return true;
}
