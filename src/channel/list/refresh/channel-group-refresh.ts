import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ChannelGroup } from '../entries/channel-records.ts';
import { shuffle } from './shuffle.ts';

interface RefreshOptions {
  /** Undefined if the service doesn't answer. */
  readonly fetchGroups: (ids: readonly string[]) => Promise<readonly ChannelGroup[] | undefined>;
  readonly update: (group: ChannelGroup) => void;
  /** Asked before every step. */
  readonly isSwitchedOff: () => boolean;
}

/** The time for one round of updates, in ms. It grows while the list stays open. */
export function refreshIntervalMs(cycleCount: number): number {
  if (cycleCount <= 5) return 12_000;
  if (cycleCount <= 10) return 18_000;
  return cycleCount <= 15 ? 24_000 : 60_000;
}

/**
 * Keeps the channels in view fresh: one question for all of them, and then one after the other changes, in no order
 * that anybody could notice.
 */
export class ChannelGroupRefresh {
  readonly dispose = Disposable.fn();

  private ids: readonly string[] = [];
  private position = 0;
  private cycleCount = 0;
  private isActive = false;
  private freshGroups: readonly ChannelGroup[] = [];
  private pendingStep: Disposable | undefined;

  constructor(private readonly options: RefreshOptions) {
    this.dispose.track(() => this.setActive(false));
  }

  /** A channel may stand in several categories. */
  setVisibleChannels(ids: readonly string[]): void {
    this.ids = shuffle([...new Set(ids)]);
    this.cancel();
    this.schedule();
  }

  /** Starts again with short rounds when the member returns to the list. */
  setActive(isActive: boolean): void {
    if (isActive === this.isActive) return;
    this.isActive = isActive;
    this.cycleCount = 0;
    this.setVisibleChannels(this.ids);
  }

  private schedule(): void {
    const { ids, isActive, pendingStep, options } = this;
    if (pendingStep || !isActive || ids.length === 0 || options.isSwitchedOff()) return;
    this.pendingStep = disposableTimeout(refreshIntervalMs(this.cycleCount) / ids.length, () => this.step());
  }

  private cancel(): void {
    this.pendingStep?.dispose();
    this.pendingStep = undefined;
  }

  /** Skips channels that the member has scrolled away from since the question was asked. */
  private async step(): Promise<void> {
    this.pendingStep = undefined;
    const position = this.position % this.ids.length;
    if (position === 0) {
      this.cycleCount++;
      this.freshGroups = (await this.options.fetchGroups(this.ids)) ?? this.freshGroups;
    }
    const fresh = this.freshGroups.find(({ id }) => id === this.ids[position]);
    if (fresh && !this.dispose.disposed) this.options.update(fresh);
    this.position = (position + 1) % Math.max(1, this.ids.length);
    this.schedule();
  }
}
