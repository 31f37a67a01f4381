/*
 * Alternates between a coin chosen by the current user's balance and the default coin. The
 * constructor starts the cycle, then updateIcon and resetIcon schedule each other through the one
 * timer field.
 */
import { action, observableRef } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { type CoinIcon, coinIcons, zeroIcons } from './coin-icon.ts';

const SHOW_TIME = 10_000;
const PAUSE = { min: 5000, further: 45_000 };

/** Changes the coin before the balance for a few seconds from time to time. The picture depends on the balance. */
export class MurvelDisplayAnimationService {
  static readonly inject = [$UserService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor currentIcon: CoinIcon = coinIcons.default;

  private timer: ReturnType<typeof setTimeout> | undefined;
  private zeroCount = 0;

  constructor(private readonly users: Pick<UserService, 'currentUser'>) {
    // At most one timeout is pending, as each is set when the last has fired, so clearing the
    // latest one ends the cycle.
    this.dispose.track(() => clearTimeout(this.timer));
    this.updateIcon();
  }

  @action private updateIcon(): void {
    this.currentIcon = this.chooseIcon();
    this.timer = setTimeout(() => this.resetIcon(), SHOW_TIME);
  }

  @action private resetIcon(): void {
    this.currentIcon = coinIcons.default;
    // Waits from 5 to just under 50 seconds: a random 0.5 gives 5000 + 22,500 = 27,500 ms.
    this.timer = setTimeout(() => this.updateIcon(), PAUSE.min + Math.random() * PAUSE.further);
  }

  private chooseIcon(): CoinIcon {
    const amount = this.users.currentUser?.murvelAmount;
    if (typeof amount !== 'number') return coinIcons.default;
    // Zero must be handled before the comparison below, which would give it the icon for small
    // amounts. The remainder starts the zero icons over after the last one.
    if (amount === 0) return zeroIcons[this.zeroCount++ % zeroIcons.length]!;
    return amount < 50 ? coinIcons.some : coinIcons.many;
  }
}
