/*
 * Passes the member's id, nick and email on to the native crash reports.
 */
import type { NativeShell } from '#core/native/native-shell.ts';

/** Adds the logged-in member to crash reports. */
export class CrashReportUser {
  constructor(private readonly shell: NativeShell) {}

  setUser(id: string, nick?: string, email?: string): void {
    const { crashReports } = this.shell;
    crashReports.setUserId(id);
    if (nick !== undefined) crashReports.setCustomKey('nick', nick);
    if (email !== undefined) crashReports.setCustomKey('email', email);
  }

  clearUser(): void {
    // All three are passed, because `setUser` skips what is undefined and the previous nick and
    // email would stay.
    this.setUser('', '', '');
  }
}
