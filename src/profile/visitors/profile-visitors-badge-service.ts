import { action, observable } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { formatBadgeCount } from '#shell/navigation/badge-count.ts';
import { $ProfileVisitorsService } from '../service-ids.ts';
import type { ProfileVisitorsService } from './profile-visitors-service.ts';

const femaleBadgeCooldownMs = 15 * 60_000;

/** Decides how the navigation tells of new visitors. Women have so many that only the news counts, and not all day. */
export class ProfileVisitorsBadgeService {
  static readonly inject = [$ProfileVisitorsService, $UserService] as const;

  @observable accessor hideBadgeUntil = 0;

  constructor(
    private readonly visitors: Pick<ProfileVisitorsService, 'newVisitorCount' | 'visibilityStatus'>,
    private readonly users: Pick<UserService, 'currentUser'>,
  ) {}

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
  @action startFemaleBadgeVisibilityCooldown(): void {
    this.hideBadgeUntil = Date.now() + femaleBadgeCooldownMs;
  }
}
