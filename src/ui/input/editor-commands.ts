import { createCommand, type EditorState } from 'lexical';

interface SubmittedInput {
  readonly text: string;
  /** The editor's state when the text was sent, including mentions and smileys. */
  readonly state: EditorState;
}

/** Sent when the member swipes quickly up or down over the field. */
export const flingUpCommand = createCommand<void>('flingUp');
export const flingDownCommand = createCommand<void>('flingDown');
export const submitCommand = createCommand<SubmittedInput>('submit');
