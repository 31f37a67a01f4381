const storageKey = 'channelDraft';

/**
 * Stores the text of the channel's input during a reload or a repeated login. It is only available in the same tab and
 * to the member who wrote it.
 */
export const keptDraft = {
  /** Takes the messages of which the text consists. */
  set(userId: string, text: readonly string[]): void {
    try {
      if (text.length > 0) sessionStorage.setItem(storageKey, JSON.stringify({ userId, text }));
      else sessionStorage.removeItem(storageKey);
    } catch {
      // without storage, the text is lost
    }
  },

  take(userId: string): readonly string[] {
    try {
      const draft = JSON.parse(sessionStorage.getItem(storageKey) ?? '{}');
      sessionStorage.removeItem(storageKey);
      return draft.userId === userId ? [draft.text].flat().map(String) : [];
    } catch {
      return [];
    }
  },
};
