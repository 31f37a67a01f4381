import { $getPreviousSelection, $getSelection, $isRangeSelection } from 'lexical';
import { isMentionNode } from './nodes/mention-node.ts';

/** Moves the caret out of a mention: to its start if the caret came from the end, otherwise to its end. */
export function stepOverMention(): void {
  const selection = $getSelection();
  if (!$isRangeSelection(selection) || !selection.isCollapsed()) return;
  const { offset } = selection.anchor;
  const mention = selection.anchor.getNode();
  const end = mention.getTextContentSize();
  if (!isMentionNode(mention) || offset === 0 || offset === end) return;

  const previous = $getPreviousSelection();
  const from = $isRangeSelection(previous) ? previous.focus : undefined;
  const wasBehindMention =
    from?.key === mention.getKey()
      ? from.offset === end
      : from?.offset === 0 && from.key === mention.getNextSibling()?.getKey();
  const edge = wasBehindMention ? 0 : end;
  mention.select(edge, edge);
}
