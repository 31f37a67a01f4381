import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import type { EditorState } from 'lexical';
import { useLayoutEffect } from 'react';

/** Tells what stands in an editor when it goes, with the caret where it was. */
export function TellLastState({ onGone }: { onGone: (state: EditorState) => void }) {
  const [editor] = useLexicalComposerContext();
  useLayoutEffect(() => () => onGone(editor.getEditorState()), [editor, onGone]);
  return null;
}
