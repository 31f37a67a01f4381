import { getNativeShell } from '#core/native/current-shell.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { parseStackTrace } from './parse-stack-trace.ts';

/** Who a crash report is about. */
export class CrashReportUser {
  constructor(private readonly shell: NativeShell) {}

  setUser(id: string, nick?: string, email?: string): void {
    const { crashReports } = this.shell;
    crashReports.setUserId(id);
    if (nick !== undefined) crashReports.setCustomKey('nick', nick);
    if (email !== undefined) crashReports.setCustomKey('email', email);
  }

  clearUser(): void {
    this.setUser('', '', '');
  }
}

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
