import type { EditorState } from 'lexical';

const MOST_INPUTS = 5;

export interface HistoryEntry {
  readonly text: string;
  /** The editor's state when the text was sent, including mentions and smileys. */
  readonly state: EditorState;
}

/**
 * The last sent texts by user id, oldest first. They are kept when a session is interrupted, and deleted when the
 * member logs out.
 */
const histories = new Map<string, readonly HistoryEntry[]>();

export const getInputHistory = (userId: string): readonly HistoryEntry[] => histories.get(userId) ?? [];

export function addToInputHistory(userId: string, sentText: string, state: EditorState): void {
  const text = normaliseHistoryText(sentText);
  const others = getInputHistory(userId).filter(entry => entry.text !== text);
  histories.set(userId, [...others, { text, state }].slice(-MOST_INPUTS));
}

export const clearInputHistory = (): void => histories.clear();

const triggers: Readonly<Record<string, string>> = { '^': '#' };

const normaliseHistoryText = (text: string) => mentionsAsTyped(text.replace(/\s+/g, ' '));

/** Converts the mentions of a sent text to their typed form, for example `{@Basti}` to "@Basti". */
export const mentionsAsTyped = (text: string): string =>
  text.replace(/\{([@^])([^}]+)\}/g, (_mention, trigger, name) => (triggers[trigger] ?? trigger) + name);
