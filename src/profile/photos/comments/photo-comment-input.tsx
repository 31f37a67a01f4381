import type { EditorState } from 'lexical';
import { useLayoutEffect, useRef } from 'react';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { AfterSubmitBehavior } from '#ui/input/after-submit-behavior.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';

interface CommentDraft {
  readonly text: string;
  /** The same text with its smileys. */
  readonly state?: EditorState;
}

/** Unsent comments, by the id of their photo. */
const commentDrafts = memberMemory(new Map<string, CommentDraft>());

/** Puts a comment that couldn't be sent before the text that was typed since then. */
const joinDrafts = (unsent: CommentDraft, newer: CommentDraft | undefined): CommentDraft =>
  newer ? { text: `${unsent.text} ${newer.text}` } : unsent;

interface PhotoCommentInputProps {
  photoId: string;
  /** Resolves to true if the comment was accepted. */
  onSend: (text: string) => Promise<boolean>;
}

/** The field for comments. Each photo has its own text, which is restored when the photo is shown again. */
export function PhotoCommentInput({ photoId, onSend }: PhotoCommentInputProps) {
  const editor = useRef<RichTextEditorHandle>(null);
  const shownPhotoId = useRef<string>(undefined);
  const connection = useService($AuthenticatedClientService);

  const show = (draft: CommentDraft | undefined) => {
    editor.current?.clear();
    if (draft?.state) editor.current?.setState(draft.state);
    else if (draft) editor.current?.setText(draft.text);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another photo brings another text
  useLayoutEffect(() => {
    const draft = commentDrafts.get(photoId);
    show(draft);
    shownPhotoId.current = photoId;
    return () => {
      shownPhotoId.current = undefined;
    };
  }, [photoId]);

  const send = async (text: string) => {
    const sent = commentDrafts.get(photoId) ?? { text };
    const isSent = await onSend(text);
    // After a logout, the next member would find the text.
    if (isSent || connection.dispose.disposed) return;
    const draft = joinDrafts(sent, commentDrafts.get(photoId));
    commentDrafts.set(photoId, draft);
    if (shownPhotoId.current === photoId) show(draft);
  };
  return (
    <RichInput
      editorRef={editor}
      onChange={(text, state) => {
        const { current: id } = shownPhotoId;
        if (id === undefined) return; // the field is being filled with the text of another photo
        if (text.trim()) commentDrafts.set(id, { text, state });
        else commentDrafts.delete(id);
      }}
      onSubmit={send}
      useModal={useIsStackedLayout()} // in wide windows, the smiley box is shown below the field
      afterSubmitBehavior={AfterSubmitBehavior.ClearAndDismissKeyboard}
    />
  );
}
