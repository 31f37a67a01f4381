import type { ProfileVisitorsService } from './profile-visitors-service.ts';
import { $ProfileVisitorsService } from './service-ids.ts';

/** Determines whether other features show the newest visitors, and whether they are blurred. */
export class ProfileVisitorsPanelService {
  static readonly inject = [$ProfileVisitorsService] as const;

  constructor(private readonly service: ProfileVisitorsService) {}

  get visibilityStatus() {
    return this.service.visibilityStatus;
  }

  get isBlurred(): boolean {
    return this.visibilityStatus === 'NOT_VISIBLE';
  }

  shouldShow(): boolean {
    return this.service.visitors.length > 0 && this.visibilityStatus !== 'DISABLED';
  }
}
