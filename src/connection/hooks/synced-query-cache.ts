import { createContext } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';

interface SharedAnswer {
  data: unknown;
  readonly subscribers: Set<() => void>;
}

/** Answers that several components show, and that each of them may change for all. */
export class SyncedQueryCache {
  private readonly answers = new Map<string, SharedAnswer>();

  read(key: string): unknown {
    return this.answers.get(key)?.data;
  }

  /** An answer is kept only while a component shows it. */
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
