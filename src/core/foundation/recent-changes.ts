/** The changes form a chain, so each request only keeps those that have followed it. */
interface Link<T> {
  next?: Change<T>;
}

interface Change<T> extends Link<T> {
  readonly make: (value: T) => T;
}

/**
 * Makes recent changes again on an answer that may be older than they are. Answers and events arrive separately, so an
 * answer may lack an event that has arrived since its request. It may also contain it already: a change has to have the
 * same result when it is made twice, for instance by adding an entry only if it is missing.
 *
 * Without a type, changes don't receive a value but change something themselves.
 */
export class RecentChanges<T = void> {
  private latest: Link<T> = {};

  /** Must be called with every change, including those made before there is any answer. */
  note(change: (value: T) => T): void {
    this.latest.next = { make: change };
    this.latest = this.latest.next;
  }

  /** Must be called when a request is sent. Returns a function that makes all changes since then on its answer. */
  expect(): (answer: T) => T {
    const sent = this.latest;
    return answer => {
      let value = answer;
      for (let change = sent.next; change; change = change.next) value = change.make(value);
      return value;
    };
  }
}
