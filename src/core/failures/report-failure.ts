const reported = new Set<string>();

/**
 * Reports an error that the client has caught. It appears in the console and in the crash reports like an uncaught one,
 * but only once, together with a description of what has failed.
 */
export function reportFailure(what: string, cause: unknown): void {
  const report = new Error(`${what}: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
  if (reported.has(report.message)) return;
  reported.add(report.message);
  // Keeps the original stack trace below the new message.
  if (cause instanceof Error) report.stack = cause.stack?.replace(String(cause), String(report));
  if (typeof reportError === 'function') reportError(report);
  else console.error(report);
}
