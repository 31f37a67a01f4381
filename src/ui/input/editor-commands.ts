import { createCommand, type EditorState } from 'lexical';

interface SubmittedInput {
  readonly text: string;
  /** As it was sent, with its mentions and smileys. */
  readonly state: EditorState;
}

/** A fast swipe over the field. */
export const flingUpCommand = createCommand<void>('flingUp');
export const flingDownCommand = createCommand<void>('flingDown');
export const submitCommand = createCommand<SubmittedInput>('submit');
