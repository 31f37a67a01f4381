const IDLE_AFTER_MS = 60_000;

/** Tracks whether the member is using the page. */
export class ActivityTracker {
  private lastActivity = Date.now();

  constructor() {
    const listen = { capture: true, passive: true };
    for (const type of ['mousemove', 'keyup', 'touchstart', 'scroll']) {
      document.addEventListener(type, this.reportActivity, listen);
    }
    window.addEventListener('focus', this.reportActivity);
    window.addEventListener('blur', () => {
      this.lastActivity = Number.NEGATIVE_INFINITY;
    });
  }

  get isIdle(): boolean {
    return Date.now() - this.lastActivity >= IDLE_AFTER_MS;
  }

  readonly reportActivity = (): void => {
    this.lastActivity = Date.now();
  };
}
