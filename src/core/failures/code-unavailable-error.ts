/** Thrown when a part of the client couldn't be loaded after several attempts. */
export class CodeUnavailableError extends Error {
  constructor(cause: unknown) {
    super(`Code could not be fetched: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
    this.name = 'CodeUnavailableError';
  }
}
