import { getNativeShell } from '#core/native/current-shell.ts';
import { parseStackTrace } from './parse-stack-trace.ts';

/** Sends all uncaught errors to the crash reports from now on. */
export function reportUncaughtErrors(): void {
  window.addEventListener('error', ({ message, error }: ErrorEvent) => {
    getNativeShell().crashReports.recordException({
      message,
      code: error?.code,
      stacktrace: parseStackTrace(error?.stack),
    });
  });
}
