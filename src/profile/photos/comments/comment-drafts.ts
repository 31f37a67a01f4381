import type { EditorState } from 'lexical';
import { memberMemory } from '#core/storage/member-memory.ts';

export interface CommentDraft {
  readonly text: string;
  /** The same text with its smileys. */
  readonly state?: EditorState;
}

/** What the member has begun to write below photos, by photo. */
export const commentDrafts = memberMemory(new Map<string, CommentDraft>());

/** A comment that couldn't be sent stands before what was typed since then. */
export const joinDrafts = (unsent: CommentDraft, newer: CommentDraft | undefined): CommentDraft =>
  newer ? { text: `${unsent.text} ${newer.text}` } : unsent;
