import { createContext } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';
import { RecentChanges } from '#core/foundation/recent-changes.ts';

type Update = (current: unknown) => unknown;

interface SharedAnswer {
  data: unknown;
  readonly subscribers: Set<() => void>;
  readonly updates: RecentChanges<unknown>;
  /** The number of requests so far, and the number of the latest one that was answered. */
  requests: number;
  answered: number;
}

/** Stores answers that several components share. If one component changes an answer, all others show the change. */
export class SyncedQueryCache {
  private readonly answers = new Map<string, SharedAnswer>();

  read(key: string): unknown {
    return this.answers.get(key)?.data;
  }

  /** Changes an answer, also if it is still on its way. Ignored if no component uses it. */
  update(key: string, update: Update): void {
    const answer = this.answers.get(key);
    if (!answer) return;
    answer.updates.note(update);
    if (answer.data !== undefined) replace(answer, update(answer.data));
  }

  /**
   * Must be called when a request is sent. Returns a function that takes its answer, or undefined if it has failed. An
   * answer is ignored if a later request was answered before.
   */
  expect(key: string): (data: unknown) => void {
    const answer = this.answers.get(key);
    if (!answer) return () => {};
    answer.requests += 1;
    const request = answer.requests;
    const makeNewerUpdates = answer.updates.expect();
    return data => {
      if (data === undefined || request < answer.answered) return;
      answer.answered = request;
      replace(answer, makeNewerUpdates(data));
    };
  }

  subscribe(key: string, notify: () => void): () => void {
    let answer = this.answers.get(key);
    if (!answer) {
      answer = { data: undefined, subscribers: new Set(), updates: new RecentChanges(), requests: 0, answered: 0 };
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

function replace(answer: SharedAnswer, data: unknown): void {
  answer.data = data;
  for (const notify of answer.subscribers) notify();
}

class MissingCache extends SyncedQueryCache {
  override subscribe(): never {
    throw new AssertionError('SyncedCacheContext Provider is necessary when using this context.');
  }
}

export const SyncedCacheContext = createContext<SyncedQueryCache>(new MissingCache());
