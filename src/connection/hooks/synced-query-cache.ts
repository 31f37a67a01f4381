import { createContext } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';

interface SharedAnswer {
  data: unknown;
  readonly subscribers: Set<() => void>;
}

/** Stores answers that several components share. If one component changes an answer, all others show the change. */
export class SyncedQueryCache {
  private readonly answers = new Map<string, SharedAnswer>();

  read(key: string): unknown {
    return this.answers.get(key)?.data;
  }

  /** Replaces an answer. Ignored if no component uses it. */
  write(key: string, data: unknown): void {
    const answer = this.answers.get(key);
    if (!answer) return;
    answer.data = data;
    for (const notify of answer.subscribers) notify();
  }

  subscribe(key: string, notify: () => void): () => void {
    let answer = this.answers.get(key);
    if (!answer) {
      answer = { data: undefined, subscribers: new Set() };
      this.answers.set(key, answer);
    }
    const { subscribers } = answer;
    subscribers.add(notify);
    return () => {
      subscribers.delete(notify);
      if (subscribers.size === 0) this.answers.delete(key);
    };
  }
}

class MissingCache extends SyncedQueryCache {
  override write(): never {
    throw new AssertionError('SyncedCacheContext Provider is necessary when using this context.');
  }
}

export const SyncedCacheContext = createContext<SyncedQueryCache>(new MissingCache());
