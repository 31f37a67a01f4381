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

/** Determines the badge of the visitors. Women get many visits, so theirs is only a dot, which pauses for a while. */
export class ProfileVisitorsBadgeService {
  static readonly inject = [$ProfileVisitorsService, $UserService] as const;

  readonly dispose = Disposable.fn();

  @observable accessor hideBadgeUntil = 0;
  private cooldown = Disposable.empty;

  constructor(
    private readonly visitors: Pick<ProfileVisitorsService, 'newVisitorCount' | 'visibilityStatus'>,
    private readonly users: Pick<UserService, 'currentUser'>,
  ) {
    this.dispose.track(() => this.cooldown.dispose());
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
    this.cooldown.dispose();
    // The badge isn't updated by time alone, so the value is changed at the end of the pause.
    this.cooldown = disposableTimeout(femaleBadgeCooldownMs, () => this.setHideBadgeUntil(0));
  }

  @action private setHideBadgeUntil(time: number): void {
    this.hideBadgeUntil = time;
  }
}
