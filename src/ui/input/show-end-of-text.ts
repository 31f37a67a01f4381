import { $getSelection, $isElementNode, $isRangeSelection, type LexicalEditor } from 'lexical';

/**
 * Scrolls a long text to its end while the caret is there. By itself, the editor only scrolls to the caret, and would
 * cut off a smiley in the last line, which is taller. Returns a function that stops this.
 */
export const showEndOfText = (editor: LexicalEditor): (() => void) =>
  editor.registerUpdateListener(({ editorState }) => {
    const field = editor.getRootElement();
    if (field && editorState.read(isCaretAtEnd)) field.scrollTop = field.scrollHeight;
  });

function isCaretAtEnd(): boolean {
  const selection = $getSelection();
  if (!$isRangeSelection(selection) || !selection.isCollapsed()) return false;
  const { anchor } = selection;
  const node = anchor.getNode();
  const end = $isElementNode(node) ? node.getChildrenSize() : node.getTextContentSize();
  return anchor.offset === end && !node.getNextSibling();
}
