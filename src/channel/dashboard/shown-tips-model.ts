import { action, observableRef } from 'mobx';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $DashboardService } from '../service-ids.ts';
import type { DashboardService } from './dashboard-service.ts';
import type { DashboardTip } from './dashboard-tips.ts';

/** A tip that was followed stays in its place until what it has opened is there, in ms. */
const LINGERING_MS = 1500;

/** The tips on screen. */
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

  hide(tip: DashboardTip): void {
    this.dashboard.markAsFinished(tip);
    this.update();
  }

  private updateSoon(): void {
    this.pendingUpdate.dispose();
    if (this.tips.length === 0) this.update();
    else this.pendingUpdate = disposableTimeout(LINGERING_MS, () => this.update());
  }

  @action('Show the tips that are due') private update(): void {
    this.pendingUpdate.dispose();
    this.tips = this.dashboard.showDashboardTips;
  }
}
