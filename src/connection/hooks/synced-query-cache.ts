import { createContext } from 'react';
import { AssertionError } from '#core/foundation/assertion-error.ts';

type Update = (current: unknown) => unknown;

interface SharedAnswer {
  data: unknown;
  readonly subscribers: Set<() => void>;
  /** The updates since each running request was sent, the oldest request first. Its answer may lack them. */
  readonly requests: Set<Update[]>;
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
    for (const updates of answer.requests) updates.push(update);
    if (answer.data !== undefined) replace(answer, update(answer.data));
  }

  /**
   * Must be called when a request is sent. Returns a function that takes its answer, or undefined if it has failed. An
   * answer is ignored if a later request was answered before.
   */
  expect(key: string): (data: unknown) => void {
    const answer = this.answers.get(key);
    const updates: Update[] = [];
    answer?.requests.add(updates);
    return data => {
      if (!answer?.requests.has(updates)) return;
      if (data === undefined) {
        answer.requests.delete(updates);
        return;
      }
      for (const request of [...answer.requests]) {
        answer.requests.delete(request);
        if (request === updates) break;
      }
      replace(
        answer,
        updates.reduce<unknown>((current, update) => update(current), data),
      );
    };
  }

  subscribe(key: string, notify: () => void): () => void {
    let answer = this.answers.get(key);
    if (!answer) {
      answer = { data: undefined, subscribers: new Set(), requests: new Set() };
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
