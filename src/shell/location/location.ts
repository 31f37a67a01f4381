import type { HistoryLocation } from '#core/environment/app-history.ts';
import { AssertionError } from '#core/foundation/assertion-error.ts';

/** The client's address: which views are open, and what they keep beside it. Immutable. */
export class Location {
  constructor(
    /** The parts of the path, as plain text. */
    readonly path: readonly string[],
    readonly search = '',
    readonly hash = '',
    readonly state?: unknown,
  ) {}

  static parsePath(pathname: string): readonly string[] {
    if (!pathname.startsWith('/')) throw new AssertionError(`Expected pathname "${pathname}" to start with "/"`);
    return pathname === '/' ? [] : pathname.slice(1).split('/');
  }

  static fromHistoryLocation({ pathname, search, hash, state }: HistoryLocation): Location {
    return new Location(Location.parsePath(pathname), search, hash, state);
  }

  getPathString(): string {
    return `/${this.path.join('/')}`;
  }

  toHistoryLocation(): HistoryLocation {
    return { pathname: this.getPathString(), hash: this.hash, state: this.state, search: this.search };
  }

  withPath(pathname: string): Location {
    return new Location(Location.parsePath(pathname), this.search, this.hash, this.state);
  }

  /** States compare by value, the order of their keys included. */
  equals(other: Location): boolean {
    return JSON.stringify(this.toHistoryLocation()) === JSON.stringify(other.toHistoryLocation());
  }
}
