import { computed } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { NavBarItemCategory } from '#core/modules/nav-bar-item.ts';
import { $AdsService } from '#engagement/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { NativeBackgroundWrapper } from '../native/native-background.ts';
import { $NavBarRegistry } from '../service-ids.ts';
import { CategoryGroup } from './category-group.tsx';
import { LateService } from './late-service.ts';
import { MurvelsPlusOrHappyHourBanner } from './lent-components.tsx';
import { MenuEntry } from './menu-entry.tsx';
import type { CategorizedItems } from './nav-bar-item.ts';
import type { NavBarRegistry } from './nav-bar-registry.ts';
import { menuEvent } from './navigation-events.ts';
import { NavigationViewTitlebar } from './navigation-view-titlebar.tsx';

type Ads = ServiceOf<typeof $AdsService>;

class NavigationViewModel {
  static readonly inject = [$NavBarRegistry, $UserService, lazy($AdsService)] as const;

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

  get Adzone(): Ads['Adzone'] {
    const ads = this.ads.service;
    return ads?.areWebAdsVisible ? ads.Adzone : undefined;
  }

  componentDidMount(): void {
    menuEvent.track('MoreView_Opened');
  }
}

/** Everything that the bottom bar of a narrow window has no room for. Dark in every theme, as the bar is. */
export const NavigationView = createInjectedComponent(
  { name: 'NavigationView', model: NavigationViewModel },
  function NavigationView({ model }) {
    const { user, Adzone } = model;
    if (!user) return null;
    return (
      <NativeBackgroundWrapper color="#222222" type="dark">
        <FlexCol flex={1} minHeight={0} bg="rgb(34, 34, 34)">
          <NavigationViewTitlebar uid={user.id} nick={user.nick} />
          <MurvelsPlusOrHappyHourBanner />
          <ScrollView flex={1} flexBasis={0}>
            <Spacer size="minor" />
            {Object.entries(model.categories).map(([category, items]) => (
              <CategoryGroup key={category} category={category as NavBarItemCategory}>
                {items.map(item => (
                  <MenuEntry key={item.title} item={item} />
                ))}
              </CategoryGroup>
            ))}
            {Adzone && (
              <>
                <Adzone adzone="navigationView" />
                <Spacer size="large" />
              </>
            )}
          </ScrollView>
        </FlexCol>
      </NativeBackgroundWrapper>
    );
  },
);
