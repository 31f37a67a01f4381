import { computed } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { LateService } from '#core/modules/late-service.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { $NavBarRegistry } from '../service-ids.ts';
import type { NavBarRegistry } from './nav-bar-registry.ts';
import { menuEvent } from './navigation-events.ts';
import type { CategorizedItems } from './normalized-nav-bar-item.ts';

type Ads = ServiceOf<typeof $AdsService>;

/** The state of the menu. */
export class NavigationViewModel {
  static readonly inject = [$NavBarRegistry, $UserService, lazy($AdsService)] as const;

  readonly dispose = Disposable.fn();

  private readonly ads: LateService<Ads>;

  constructor(
    private readonly registry: NavBarRegistry,
    private readonly users: UserService,
    loadAds: () => Promise<Ads>,
  ) {
    this.ads = new LateService(loadAds);
  }

  @computed get categories(): CategorizedItems {
    return this.registry.getCategorizedItems('menu');
  }

  get user() {
    return this.users.currentUser;
  }

  get Adzone(): Ads['Adzone'] | undefined {
    const ads = this.ads.service;
    return ads?.areWebAdsVisible ? ads.Adzone : undefined;
  }

  componentDidMount(): void {
    this.dispose.track(this.registry.delayLateItems());
    menuEvent.track('MoreView_Opened');
  }
}
