import { $getSelection, $isRangeSelection, $isTextNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/**
 * Deletes a smiley together with the space that is inserted after it, instead of the space alone. Returns whether
 * something was deleted.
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
