import { $getSelection, $isElementNode, $isLineBreakNode, $isRangeSelection, type LexicalEditor } from 'lexical';

/** Whether the caret is in the first visible line. A long line that wraps counts as several lines. */
export function isCaretInFirstLine(editor: LexicalEditor): boolean {
  const selection = $getSelection();
  if (!$isRangeSelection(selection)) return true;
  const { focus } = selection;
  const node = focus.getNode();
  const before = $isElementNode(node) ? node.getChildren().slice(0, focus.offset) : node.getPreviousSiblings();
  return !before.some($isLineBreakNode) && !isWrapped(editor);
}

function isWrapped(editor: LexicalEditor): boolean {
  const caret = window.getSelection();
  const text = editor.getRootElement();
  if (!text || !caret?.focusNode) return false;
  const range = document.createRange();
  range.selectNodeContents(text);
  range.setEnd(caret.focusNode, caret.focusOffset);
  const lines = [...range.getClientRects()].filter(({ width }) => width > 0);
  const [first] = lines;
  return lines.some(({ top }) => top >= first!.bottom - 1);
}
