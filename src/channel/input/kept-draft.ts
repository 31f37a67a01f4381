const storageKey = 'channelDraft';

/**
 * Stores the text of the channel's input during a reload or a repeated login. It is only available in the same tab and
 * to the member who wrote it.
 */
export const keptDraft = {
  set(userId: string, text: string): void {
    try {
      if (text) sessionStorage.setItem(storageKey, JSON.stringify({ userId, text }));
      else sessionStorage.removeItem(storageKey);
    } catch {
      // without storage, the text is lost
    }
  },

  take(userId: string): string {
    try {
      const draft = JSON.parse(sessionStorage.getItem(storageKey) ?? '{}');
      sessionStorage.removeItem(storageKey);
      return draft.userId === userId ? String(draft.text) : '';
    } catch {
      return '';
    }
  },
};
