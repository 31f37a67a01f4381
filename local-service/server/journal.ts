/**
 * Keeps a list of requests in memory, oldest first. `note` stores a masked copy of the variables,
 * so later changes to them don't reach the entry.
 */
export interface JournalEntry {
  readonly at: string;
  readonly operation: string;
  readonly member?: string;
  readonly variables?: unknown;
}

const LONGEST = 2000;
const secret = /password|pwd|token|otp|code/i;

/** Records all requests for tests. Passwords and tokens are left out. */
export class Journal {
  entries: JournalEntry[] = [];

  clear(): void {
    this.entries = [];
  }

  note(operation: string, member?: string, variables?: unknown): void {
    // The replacer sees keys at every depth. A match hides the whole value, even an object.
    const shown = variables && JSON.parse(JSON.stringify(variables, (key, value) => (secret.test(key) ? '…' : value)));
    this.entries.push({ at: new Date().toISOString(), operation, member, variables: shown });
    // Entry 2001 removes the oldest 1000, which leaves 1001.
    if (this.entries.length > LONGEST) this.entries.splice(0, LONGEST / 2);
  }
}
