/*
 * Connects the visitors screen with the visitor data, the badge, analytics and the modules that a
 * click leads to. Creating it starts a single report of what the member found on opening, sent
 * once the status is known. Clicks branch on whether the list is blurred, and disposing it can
 * pause the navigation badge. Navigation and payment are loaded on the first click that needs
 * them.
 */
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { watchTruthyOnce } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import { $PaymentModule } from '#engagement/premium/service-ids.ts';
import type { ProfileNavigationService } from '../profile-navigation-service.ts';
import { $ProfileNavigationService } from '../service-ids.ts';
import type { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import type { ProfileVisitorsPanelService } from './profile-visitors-panel-service.ts';
import type { ProfileVisitor, ProfileVisitorsService } from './profile-visitors-service.ts';
import { $ProfileVisitorsBadgeService, $ProfileVisitorsPanelService, $ProfileVisitorsService } from './service-ids.ts';

/**
 * 'DISABLED' is looked up by the status itself; other statuses use 'some' or 'none', depending on
 * the list.
 */
const openedItems = { DISABLED: 'VisitorsDeactivated', some: 'VisitorsAvailable', none: 'NoVisitorsShown' };

export class ProfileVisitorsViewModel {
  static readonly inject = [
    $ProfileVisitorsService,
    $ProfileVisitorsPanelService,
    $ProfileVisitorsBadgeService,
    $UserService,
    lazy($ProfileNavigationService),
    lazy($PaymentModule),
    $FirebaseAnalyticsService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    readonly service: ProfileVisitorsService,
    private readonly panel: ProfileVisitorsPanelService,
    badges: ProfileVisitorsBadgeService,
    private readonly users: UserService,
    private readonly loadNavigation: () => Promise<ProfileNavigationService>,
    private readonly loadPayment: () => Promise<ServiceOf<typeof $PaymentModule>>,
    private readonly analytics: FirebaseAnalyticsService,
  ) {
    // Fires at once if the status is already known. When it comes with an answer, takeAnswer sets
    // the list and the status in one action, so the length read here belongs to the same answer.
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Report the opened visitors', fireImmediately: true },
        () => service.visibilityStatus,
        status => {
          const shown = service.visitors.length > 0 ? 'some' : 'none';
          analytics.logEvent('Visitors_Opened', openedItems[status === 'DISABLED' ? status : shown]);
          // The id matches the traceId of the navigation item.
          analytics.stopTrace({ id: 'Visitors_Opened' });
        },
      ),
    );
    // Runs when the view model is disposed, so the pause begins on leaving the visitors and not on
    // opening them. The gender is read at that moment.
    this.dispose.track(() => {
      const gender = users.currentUser?.gender;
      if (gender === 'FEMALE' || gender === 'NONBINARY_SHE') badges.startFemaleBadgeVisibilityCooldown();
    });
  }

  get isBlurred(): boolean {
    return this.panel.isBlurred;
  }

  /**
   * False without a current user. Otherwise either condition is enough, so an unblurred list
   * without hasMurvelsPlus gets no banner.
   */
  get showsPremiumBanner(): boolean {
    const { currentUser } = this.users;
    return Boolean(currentUser && (this.isBlurred || currentUser.hasMurvelsPlus));
  }

  /**
   * An arrow property, so the list can pass it on without its object and gets the same function on
   * each render.
   */
  readonly handleVisitorClick = ({ id, nick }: ProfileVisitor): void => {
    // Taken before the module loads, because by the time the promise resolves the click has long
    // been handled.
    const press = currentPress();
    if (this.isBlurred) {
      this.analytics.logEvent('Visitors_VisitorClicked', 'ToogleMurvelsPlus');
      this.loadPayment().then(payment => press.answer(() => payment.openOverviewModal()));
    } else {
      this.analytics.logEvent('Visitors_VisitorClicked', 'ProfileOpened');
      this.loadNavigation().then(navigation => press.answer(() => navigation.showProfileForUser({ id, nick })));
    }
    // Doesn't wait for the module to load, and applies to blurred visitors too.
    this.service.markVisitorAsNotNew(id);
  };
}
