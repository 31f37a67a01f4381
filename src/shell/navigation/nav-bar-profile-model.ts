import { $EvergreenDataService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { $PromotionService } from '#engagement/promotion/service-ids.ts';

/** Knows what the member's place in the bar has room for. */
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

  /** News about the balance need the room. */
  get isStatusShown(): boolean {
    const loyalty = this.evergreen.data.loyalty.state;
    return !this.promotions.activeHappyHour && loyalty !== 'POINT_LOSS' && loyalty !== 'LEVEL_LOSS';
  }
}
