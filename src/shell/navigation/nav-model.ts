/*
 * Joins the entries of the registry, the layout for the window and the collapsed flag into the one
 * object that the bar's components read. Layout changes flow through a watcher into the collapsed
 * state. Clicks run the entry's own action first and may then collapse the bar.
 */
import { actionBound, computed } from 'mobx';
import { lazy } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { $NavBarRegistry } from '../service-ids.ts';
import type { NavBarRegistry } from './nav-bar-registry.ts';
import type { NavBarService } from './nav-bar-service.ts';
import type { NavBarStateStore } from './nav-bar-state-store.ts';
import { NavCollapsedState } from './nav-collapsed-state.ts';
import { type NavLayoutConfig, navLayoutConfigs } from './nav-layout-configs.ts';
import { maximizeEvent, minimizeEvent, nicknameEvent, profileImageEvent } from './navigation-events.ts';
import type { NormalizedNavBarItem } from './normalized-nav-bar-item.ts';
import { $NavBarService, $NavBarStateStore } from './service-ids.ts';

type ProfileNavigation = ServiceOf<typeof $ProfileNavigationService>;

/** The state and the actions of the navigation bar. */
export class NavModel {
  static readonly inject = [
    $ScreenService,
    $NavBarRegistry,
    $NavBarStateStore,
    $NavBarService,
    lazy($ProfileNavigationService),
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly collapsedState: NavCollapsedState;

  constructor(
    private readonly screen: ScreenService,
    private readonly registry: NavBarRegistry,
    stateStore: NavBarStateStore,
    private readonly navBar: NavBarService,
    private readonly loadProfileNavigation: () => Promise<ProfileNavigation>,
  ) {
    // Must exist before the watcher, which takes its bound method as the callback. `config` can be
    // read here because parameter properties are assigned before the constructor body runs.
    this.collapsedState = new NavCollapsedState(stateStore, this.config);
    this.dispose.track(
      watchValue({ name: 'navConfig changed' }, () => this.config, this.collapsedState.navConfigChanged),
    );
  }

  get config(): NavLayoutConfig {
    // The configs are shared constants, so the same layout name gives the same object and the
    // collapsed state can compare by identity.
    return navLayoutConfigs[this.navBar.config];
  }

  get isCollapsed(): boolean {
    return this.collapsedState.isCollapsed;
  }

  /** Whether the extended bar covers the content, which can't be used until the bar is collapsed again. */
  get isOverContent(): boolean {
    return Boolean(this.config.extendOptions.overlayContentIfExtended) && !this.isCollapsed;
  }

  /**
   * The registry builds new objects on each call. While observed, the computed value hands out the
   * same ones until something they were made from changes.
   */
  @computed get categories() {
    return this.registry.getCategorizedItems('left');
  }

  @computed get bottomItems(): readonly NormalizedNavBarItem[] {
    return this.registry.getBottomItems();
  }

  get isSlotAwaited(): boolean {
    return this.registry.isSlotAwaited;
  }

  /** Lets entries that are added late wait until the returned function is called. */
  delayLateItems(): () => void {
    // Each call raises the registry's wait count by one, so each returned function must be called
    // exactly once.
    return this.registry.delayLateItems();
  }

  handleItemClick(item: NormalizedNavBarItem): void {
    item.onClick();
    // Calls the collapsed state directly, so this automatic collapse isn't tracked as a click on
    // the minimize button. It isn't stored either, because no layout of a medium window uses the
    // stored state.
    if (this.screen.isMediumSize) this.collapsedState.setState(true);
  }

  @actionBound setNavCollapsed(isCollapsed: boolean): void {
    this.collapsedState.setState(isCollapsed);
    if (isCollapsed) minimizeEvent.track('MinimizeNavigation_Clicked');
    else maximizeEvent.track('MaximizeNavigation_Clicked');
  }

  readonly collapseNav = (): void => this.setNavCollapsed(true);

  /**
   * An arrow property, so that it can be passed as a handler without losing `this`. Opening the
   * profile isn't awaited, so the click is tracked even while the profile service is still
   * loading.
   */
  readonly handleProfilePicClick = (): void => {
    this.openOwnProfile();
    profileImageEvent.track('ProfileImage_Clicked');
  };

  readonly handleNickNameClick = (): void => {
    this.openOwnProfile();
    nicknameEvent.track('Nickname_Clicked');
  };

  private async openOwnProfile(): Promise<void> {
    // Has to be read before the `await`: by the time the profile service has loaded, the click is
    // over and another press may have followed.
    const press = currentPress();
    const profileNavigation = await this.loadProfileNavigation();
    press.answer(() => profileNavigation.showCurrentUserProfile('Nav'));
  }
}
