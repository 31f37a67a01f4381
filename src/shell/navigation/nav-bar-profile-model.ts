import { $EvergreenDataService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { $PromotionService } from '#engagement/promotion/service-ids.ts';

/** Decides what is shown next to the member's picture in the bar. */
export class NavBarProfileModel {
  static readonly inject = [$UserService, $PromotionService, $EvergreenDataService] as const;

  constructor(
    private readonly users: UserService,
    private readonly promotions: ServiceOf<typeof $PromotionService>,
    private readonly evergreen: ServiceOf<typeof $EvergreenDataService>,
  ) {}

  get user() {
    return this.users.currentUser;
  }

  /** The status is hidden while news about the Murvel balance needs its room. */
  get isStatusShown(): boolean {
    const loyalty = this.evergreen.data.loyalty.state;
    return !this.promotions.activeHappyHour && loyalty !== 'POINT_LOSS' && loyalty !== 'LEVEL_LOSS';
  }
}
