/*
 * Holds a copy of the due tips for display, so that the cards can lag behind the service.
 * Following a tip changes the service's list, and the watcher then replaces the copy after a
 * delay; hiding a tip replaces it at once. At most one timer is pending, and disposing the model
 * stops it.
 */
import { action, observableRef } from 'mobx';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $DashboardService } from '../service-ids.ts';
import type { DashboardService } from './dashboard-service.ts';
import type { DashboardTip } from './dashboard-tips.ts';

/** How long a followed tip stays visible, in ms, so that it doesn't disappear before its target has opened. */
const LINGERING_MS = 1500;

/** Keeps the tips that are currently visible. */
export class ShownTipsModel {
  static readonly inject = [$DashboardService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor tips: readonly DashboardTip[];

  private pendingUpdate = Disposable.empty;

  constructor(private readonly dashboard: DashboardService) {
    this.tips = dashboard.showDashboardTips;
    this.dispose.track([
      Disposable.create(
        watchValue(
          { name: 'Follow the tips that are due' },
          () => dashboard.showDashboardTips,
          () => this.updateSoon(),
        ),
      ),
      { dispose: () => this.pendingUpdate.dispose() },
    ]);
  }

  follow(tip: DashboardTip): void {
    this.dashboard.finishTip(tip);
  }

  /**
   * The watcher may already have started the timer for this change; update cancels it.
   */
  hide(tip: DashboardTip): void {
    this.dashboard.markAsFinished(tip);
    this.update();
  }

  private updateSoon(): void {
    this.pendingUpdate.dispose();
    // With no cards on screen, nothing can vanish too early, so new tips needn't wait.
    if (this.tips.length === 0) this.update();
    else this.pendingUpdate = disposableTimeout(LINGERING_MS, () => this.update());
  }

  @action('Show the tips that are due') private update(): void {
    this.pendingUpdate.dispose();
    this.tips = this.dashboard.showDashboardTips;
  }
}
