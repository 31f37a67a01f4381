import type { EditorState } from 'lexical';

const MOST_INPUTS = 5;

export interface HistoryEntry {
  readonly text: string;
  /** As it was sent, with its mentions and smileys. */
  readonly state: EditorState;
}

/**
 * The last inputs by the member's id, the oldest first. They outlive a broken session; a voluntary logout clears
 * them.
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

/** Turns the mentions of a sent text into what stood in the field: `{@Basti}` into "@Basti". */
export const mentionsAsTyped = (text: string): string =>
  text.replace(/\{([@^])([^}]+)\}/g, (_mention, trigger, name) => (triggers[trigger] ?? trigger) + name);
