import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { ChannelGroup } from '../entries/channel-records.ts';

interface RefreshOptions {
  /** Resolves to undefined if the service doesn't answer. */
  readonly fetchGroups: (ids: readonly string[]) => Promise<readonly ChannelGroup[] | undefined>;
  readonly update: (group: ChannelGroup) => void;
  /** Checked before every step. */
  readonly isSwitchedOff: () => boolean;
}

/** Returns the length of a cycle in ms. Cycles get longer while the list stays open. */
export function refreshIntervalMs(cycleCount: number): number {
  if (cycleCount <= 5) return 12_000;
  if (cycleCount <= 10) return 18_000;
  return cycleCount <= 15 ? 24_000 : 60_000;
}

/**
 * Updates the visible channels in cycles. A single query loads all of them. Then one channel after the other is updated
 * in random order, so that the list doesn't change all at once.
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

  /** Duplicates are removed, because a channel may be in several categories. */
  setVisibleChannels(ids: readonly string[]): void {
    this.ids = shuffle([...new Set(ids)]);
    this.cancel();
    this.schedule();
  }

  /** Starts again with short cycles when the list becomes visible. */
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

  /** Updates the next channel. Skips it if the member has scrolled away from it since the query. */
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

/** Returns the items in random order. */
function shuffle<T>(items: readonly T[]): T[] {
  const shuffled = [...items];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = Math.floor(Math.random() * (last + 1));
    [shuffled[last], shuffled[place]] = [shuffled[place]!, shuffled[last]!];
  }
  return shuffled;
}
