import type { HistoryLocation } from '#core/environment/app-history.ts';
import { AssertionError } from '#core/foundation/assertion-error.ts';

interface LocationMatch {
  readonly params: Readonly<Record<string, string>>;
}

/** The client's URL, which contains the open views and their states. Immutable. */
export class Location {
  constructor(
    /** The decoded segments of the path. */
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

  static parse(url: string): Location {
    const [, pathname = '', search = '', hash = ''] = /^([^?#]*)(\?[^#]*)?(#.*)?$/s.exec(url) ?? [];
    return Location.fromHistoryLocation({ pathname, search, hash, state: undefined });
  }

  static deserialize(json: string): Location {
    const { path, search, hash, state } = JSON.parse(json);
    return new Location(path, search, hash, state);
  }

  serialize(): string {
    const { path, search, hash, state } = this;
    return JSON.stringify({ path, search, hash, state });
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

  /**
   * Returns the parameters for a pattern such as "/channel/:id". Undefined if the path doesn't match. The path may be
   * longer than the pattern unless `strict` is set.
   */
  match(pattern: string, { strict = false } = {}): LocationMatch | undefined {
    const expected = Location.parsePath(pattern);
    if (strict ? this.path.length !== expected.length : this.path.length < expected.length) return undefined;
    const params: Record<string, string> = {};
    for (const [index, part] of expected.entries()) {
      const item = this.path[index]!;
      if (part.startsWith(':')) params[part.slice(1)] = item;
      else if (part !== item) return undefined;
    }
    return { params };
  }

  /** Compares all parts by value. The keys of the states must have the same order. */
  equals(other: Location): boolean {
    return JSON.stringify(this.toHistoryLocation()) === JSON.stringify(other.toHistoryLocation());
  }
}
