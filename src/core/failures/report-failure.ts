const reported = new Set<string>();

/**
 * For errors that the client has caught and goes on without: they reach the console and the crash reports like
 * uncaught ones, once each, with the name of what has failed.
 */
export function reportFailure(what: string, cause: unknown): void {
  const report = new Error(`${what}: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
  if (reported.has(report.message)) return;
  reported.add(report.message);
  // Where it happened, under the name of what has failed.
  if (cause instanceof Error) report.stack = cause.stack?.replace(String(cause), String(report));
  if (typeof reportError === 'function') reportError(report);
  else console.error(report);
}
