const reported = new Set<string>();

/**
 * Reports an error that the client has caught. It appears in the console and in the crash reports like an uncaught one,
 * but only once. The description says what has failed, for example "The sound could not be loaded".
 */
export function reportFailure(description: string, cause: unknown): void {
  const report = new Error(`${description}: ${cause instanceof Error ? cause.message : String(cause)}`, { cause });
  if (reported.has(report.message)) return;
  reported.add(report.message);
  // Keeps the original stack trace below the new message.
  if (cause instanceof Error) report.stack = cause.stack?.replace(String(cause), String(report));
  if (typeof reportError === 'function') reportError(report);
  else console.error(report);
}
