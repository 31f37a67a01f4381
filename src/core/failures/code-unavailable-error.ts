/** A part of the client could not be fetched, however often it was tried. */
export class CodeUnavailableError extends Error {
  constructor(cause: unknown) {
    super(`Code could not be fetched: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
    this.name = 'CodeUnavailableError';
  }
}
