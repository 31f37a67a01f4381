import { getNativeShell } from '#core/native/current-shell.ts';
import { parseStackTrace } from './parse-stack-trace.ts';

/** From now on errors that nobody has caught are reported. */
export function reportUncaughtErrors(): void {
  window.addEventListener('error', ({ message, error }: ErrorEvent) => {
    getNativeShell().crashReports.recordException({
      message,
      code: error?.code,
      stacktrace: parseStackTrace(error?.stack),
    });
  });
}
