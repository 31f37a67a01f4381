import type { LexicalEditor } from 'lexical';

/**
 * Scrolls a long text until the smileys in the current line are visible down to their lower edge. By itself, the editor
 * only scrolls to the caret, and smileys are taller. Returns a function that stops this.
 */
export const showWholeSmileys = (editor: LexicalEditor): (() => void) =>
  editor.registerUpdateListener(() => {
    const field = editor.getRootElement();
    const smileys = field?.querySelectorAll<HTMLElement>('.SmileyToken');
    const selection = getSelection();
    if (!field || !smileys?.length || !selection?.isCollapsed || !field.contains(selection.anchorNode)) return;

    const { top, height } = selection.getRangeAt(0).getBoundingClientRect();
    const caret = top + height / 2 - field.getBoundingClientRect().top + field.scrollTop;
    for (const { offsetTop, offsetHeight } of smileys) {
      // unlike its rectangle, the offset of a smiley is final while it still grows
      const start = offsetTop - field.offsetTop;
      const end = start + offsetHeight;
      if (start < caret && caret < end) field.scrollTop = Math.max(field.scrollTop, end - field.clientHeight);
    }
  });
