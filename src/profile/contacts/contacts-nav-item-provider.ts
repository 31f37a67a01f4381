/*
 * Builds the navigation entry that opens the contacts, with a badge fed by two other services.
 * Both arrive as loaders wrapped in `LateService`, so the entry can be drawn before they exist and
 * counts nothing for one that is missing. Each call of `getItems` reads them afresh and returns
 * one new item; the placement only chooses the analytics ids.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { coreTexts } from '#core/i18n/core-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { IconContacts } from '#ui/icons/navigation-icons.ts';
import type { FriendRequestsService } from './friend-requests-service.ts';
import { $FriendRequestsService, contactsViewId } from './service-ids.ts';

type Mentors = ServiceOf<typeof $MentorService>;

/**
 * The keys are the placements that `getItems` takes, so a new placement needs its own entry here.
 */
const clickTracking = {
  left: { contentType: AnalyticsCategory.SidebarNavigation, itemId: 'Contacts_Clicked' },
  bottom: { contentType: AnalyticsCategory.BottomNavigation, itemId: 'MoreView_ContactsClicked' },
};

/** Provides the navigation entry of the contacts. Its badge counts the friend requests that wait for an answer. */
export class ContactsNavItemProvider implements NavBarItemProvider {
  static readonly inject = [$I18n, lazy($FriendRequestsService), lazy($MentorService)] as const;

  private readonly friendRequests: LateService<FriendRequestsService>;
  private readonly mentors: LateService<Mentors>;

  constructor(
    private readonly i18n: I18n,
    loadFriendRequests: () => Promise<FriendRequestsService>,
    loadMentors: () => Promise<Mentors>,
  ) {
    this.friendRequests = new LateService(loadFriendRequests);
    this.mentors = new LateService(loadMentors);
  }

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    const requestCount = this.friendRequests.service?.receivedFriendRequests.length ?? 0;
    // An available mentor status adds one to the badge: 3 received requests then show 4. Without
    // the service or a status, the comparison is false and adds nothing.
    const mayBecomeMentor = this.mentors.service?.mentorStatus?.__typename === 'MentorStatusAvailable';
    return [
      {
        kind: 'view',
        category: 'Meet',
        title: this.i18n.format(coreTexts.contacts),
        icon: IconContacts,
        view: contactsViewId,
        badge: requestCount + (mayBecomeMentor ? 1 : 0),
        clickTracking: clickTracking[placement],
        priority: 6000,
      },
    ];
  }
}
