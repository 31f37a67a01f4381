import { action, observable } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { badgeMark } from '#core/modules/nav-bar-item.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import type { ProfileVisitorsService } from './profile-visitors-service.ts';
import { $ProfileVisitorsService } from './service-ids.ts';

const femaleBadgeCooldownMs = 15 * 60_000;

/** Decides what the badge of the visitors shows. Women get many visits, so theirs is only a dot, with pauses. */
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
        return newVisitorCount > 0 && Date.now() >= this.hideBadgeUntil ? badgeMark : undefined;
      default:
        return undefined;
    }
  }

  /** Called when the member leaves the list of visitors. */
  startFemaleBadgeVisibilityCooldown(): void {
    this.setHideBadgeUntil(Date.now() + femaleBadgeCooldownMs);
    this.rest.dispose();
    // The badge doesn't watch the clock, so the end of the pause has to be a change.
    this.rest = disposableTimeout(femaleBadgeCooldownMs, () => this.setHideBadgeUntil(0));
  }

  @action private setHideBadgeUntil(time: number): void {
    this.hideBadgeUntil = time;
  }
}
