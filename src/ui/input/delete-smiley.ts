import { $getSelection, $isRangeSelection, $isTextNode } from 'lexical';
import { isSmileyNode } from './nodes/smiley-node.ts';

/**
 * Deletes the smiley in front of a space instead of the space, which was inserted together with it. If there is no
 * smiley, deletes the space. Returns whether something was deleted.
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
