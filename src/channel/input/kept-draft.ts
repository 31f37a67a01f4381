const storageKey = 'channelDraft';

/**
 * Keeps the text of the channel's field while the page reloads, or a broken login is repeated. It stays in its tab, and
 * only the member who wrote it gets it back.
 */
export const keptDraft = {
  set(userId: string, text: string): void {
    try {
      if (text) sessionStorage.setItem(storageKey, JSON.stringify({ userId, text }));
      else sessionStorage.removeItem(storageKey);
    } catch {
      // a browser without storage forgets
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
