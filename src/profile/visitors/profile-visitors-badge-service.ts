import { action, observable } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import type { ProfileVisitorsService } from './profile-visitors-service.ts';
import { $ProfileVisitorsService } from './service-ids.ts';

const femaleBadgeCooldownMs = 15 * 60_000;

/** Decides how the navigation tells of new visitors. Women have so many that only the news counts, and not all day. */
export class ProfileVisitorsBadgeService {
  static readonly inject = [$ProfileVisitorsService, $UserService] as const;

  readonly dispose = Disposable.fn();

  @observable accessor hideBadgeUntil = 0;
  private rest = Disposable.empty;

  constructor(
    private readonly visitors: Pick<ProfileVisitorsService, 'newVisitorCount' | 'visibilityStatus'>,
    private readonly users: Pick<UserService, 'currentUser'>,
  ) {
    this.dispose.track(() => this.rest.dispose());
  }

  getNavBadgeCount(): string | undefined {
    if (this.visitors.visibilityStatus === 'DISABLED') return undefined;
    const { newVisitorCount } = this.visitors;
    switch (this.users.currentUser?.gender) {
      case 'MALE':
      case 'NONBINARY_HE':
        return formatBadgeCount(newVisitorCount);
      case 'FEMALE':
      case 'NONBINARY_SHE':
        return newVisitorCount > 0 && Date.now() >= this.hideBadgeUntil ? '·' : undefined;
      default:
        return undefined;
    }
  }

  /** Runs when the member leaves the list of visitors. */
  startFemaleBadgeVisibilityCooldown(): void {
    this.setHideBadgeUntil(Date.now() + femaleBadgeCooldownMs);
    this.rest.dispose();
    this.rest = disposableTimeout(femaleBadgeCooldownMs, () => this.setHideBadgeUntil(0)); // the badge doesn't watch the clock
  }

  @action private setHideBadgeUntil(time: number): void {
    this.hideBadgeUntil = time;
  }
}
