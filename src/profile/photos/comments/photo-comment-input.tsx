import type { EditorState } from 'lexical';
import { useRef } from 'react';
import { AfterSubmitBehavior } from '#ui/input/after-submit-behavior.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';

interface PhotoCommentInputProps {
  /** Tells whether the comment is there. */
  onSend: (text: string) => Promise<boolean>;
}

/** A comment that wasn't taken comes back, unless the member has begun another one. */
export function PhotoCommentInput({ onSend }: PhotoCommentInputProps) {
  const editor = useRef<RichTextEditorHandle>(null);
  const written = useRef<{ text: string; state?: EditorState }>({ text: '' });
  const send = async (text: string) => {
    const { state } = written.current;
    const isSent = await onSend(text);
    if (!isSent && state && written.current.text === '') editor.current?.setState(state);
  };
  return (
    <RichInput
      editorRef={editor}
      onChange={(text, state) => {
        written.current = { text, state };
      }}
      onSubmit={send}
      afterSubmitBehavior={AfterSubmitBehavior.ClearAndDismissKeyboard}
    />
  );
}
