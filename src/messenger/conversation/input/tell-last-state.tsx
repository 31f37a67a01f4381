import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import type { EditorState } from 'lexical';
import { useLayoutEffect } from 'react';

/** Reports the last state of the editor when it is unmounted, including the caret. */
export function TellLastState({ onGone }: { onGone: (state: EditorState) => void }) {
  const [editor] = useLexicalComposerContext();
  useLayoutEffect(() => () => onGone(editor.getEditorState()), [editor, onGone]);
  return null;
}
