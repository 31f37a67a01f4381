/*
 * Holds the state of the contacts screen: the search text, the active tab and whether the first
 * load is over. The constructor starts the fetches and then sets up watchers that end the loading,
 * report the first search, keep the tab of the friend requests and leave a tab that has
 * disappeared. What the screen shows is derived from these fields and the services, so changes go
 * in through the actions and come out through the computed getters. Contact clicks and text
 * changes are also passed to the callbacks in the props.
 */
import { action, actionBound, computed, observable } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction, watchTruthyOnce, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { Contact } from '../contact.ts';
import type { ContactsService } from '../contacts-service.ts';
import type { FriendRequestsService } from '../friend-requests-service.ts';
import { $ContactsService, $FriendRequestsService, type ContactsViewProps } from '../service-ids.ts';
import { contactsScreenTabs, type ScreenTab } from './screen-tabs.ts';

/** Determines the content below the search field. */
export type ContactsScreenState =
  | { readonly kind: 'loading' | 'allContactsDisabled' | 'categorized' }
  | { readonly kind: 'search'; readonly searchValue: string; readonly searchValueMatchesCurrentUser: boolean };

export class ContactsViewModel {
  static readonly inject = [
    props,
    $ContactsService,
    $UserService,
    $FirebaseAnalyticsService,
    $FriendRequestsService,
  ] as const;

  readonly dispose = Disposable.fn();

  @observable accessor searchValue: string;
  /**
   * Just a starting value, which may not even be visible. The end of the loading replaces it with
   * a visible tab, if there is one.
   */
  @observable accessor activeTab: ScreenTab = 'all';
  @observable accessor loading = true;
  /** Once shown, the tab stays until the screen is closed, also after the last request was answered. */
  @observable accessor hasFriendRequestsTabBeenShown = false;

  constructor(
    private readonly props: ContactsViewProps,
    private readonly contacts: ContactsService,
    private readonly users: UserService,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly friendRequests: FriendRequestsService,
  ) {
    // Has to be set before the watchers are created. The one for the first search fires
    // immediately, so an initial search text is reported as an entered search as well.
    this.searchValue = props.initialSearch ?? '';
    contacts.fetchContacts('all');
    friendRequests.fetchMissing();
    // The contacts and requests may be there already when the screen opens. A watcher that waited
    // for a change would then miss its condition, and the screen would stay in the loading state.
    const once = { fireImmediately: true };
    this.dispose.track([
      Disposable.create(
        watchTruthyOnce(
          { name: 'Finish loading', ...once },
          () => contacts.allTabsLoaded && friendRequests.isLoaded,
          () => this.finishLoading(),
        ),
      ),
      Disposable.create(
        watchTruthyOnce(
          { name: 'Report the first search', ...once },
          () => this.searchValue,
          () => this.log('Contacts_Searchbar', 'SearchEntered'),
        ),
      ),
      Disposable.create(
        watchTruthyOnce(
          { name: 'Keep the tab of the friend requests', ...once },
          () => this.showFriendRequestsTab,
          action('Keep the tab of the friend requests', () => {
            this.hasFriendRequestsTabBeenShown = true;
          }),
        ),
      ),
      Disposable.create(
        watchValue(
          { name: 'Leave a tab that was removed' },
          () => this.visibleTabs,
          tabs => {
            // Also needed when the second-to-last list is switched off: if only ['friends'] is
            // left, "all" disappears, and an active "all" gives way to "friends". If no tab is
            // left, tabs[0] is undefined and the active tab stays as it is.
            if (!tabs.includes(this.activeTab)) this.setActiveTab(tabs[0]);
          },
        ),
      ),
    ]);
  }

  componentDidMount(): void {
    this.log('Contacts_Contactoverview', 'Opened');
  }

  /**
   * The order of the checks matters. Loading comes first, so an initial search appears only once
   * the data is there. A search comes before the check for disabled contacts, so members can be
   * looked up even with all lists switched off. A text of nothing but spaces is trimmed to an
   * empty one and isn't a search.
   */
  @computed get state(): ContactsScreenState {
    const searchValue = this.searchedNick;
    if (this.loading) return { kind: 'loading' };
    if (searchValue) {
      return { kind: 'search', searchValue, searchValueMatchesCurrentUser: this.isCurrentUserSearched };
    }
    return { kind: this.visibleTabs.length === 0 ? 'allContactsDisabled' : 'categorized' };
  }

  /** Includes "all" only if there are several lists to join. */
  @computed get visibleTabs(): readonly ScreenTab[] {
    // With the active tabs ['friends', 'latest'] and one received request, the result is
    // ['friendrequests', 'all', 'friends', 'latest']. With ['friends'] and no request it is just
    // ['friends'], since "all" would repeat the same list.
    const { activeTabs } = this.contacts;
    return [
      ...(this.showFriendRequestsTab ? (['friendrequests'] as const) : []),
      ...(activeTabs.length > 1 ? (['all'] as const) : []),
      ...activeTabs,
    ];
  }

  get activeTabIndex(): number {
    return this.visibleTabs.indexOf(this.activeTab);
  }

  /**
   * Stores and passes on the text as it was typed, including spaces at its ends. Trimming it here
   * would remove a space while the member is still typing the next word.
   */
  @action updateSearchValue(text: string): void {
    this.searchValue = text;
    this.props.onSearchChanged?.(text);
  }

  /**
   * Bound, because the tab bar receives it as a bare callback. An index without a tab gives
   * undefined, which keeps the active tab and logs nothing.
   */
  @actionBound setActiveTabIndex(index: number): void {
    const tab = this.visibleTabs[index];
    this.setActiveTab(tab);
    if (tab) this.log('Contacts_Tabbar', contactsScreenTabs[tab].reportedItem);
  }

  /** Opens the member with exactly this nick, if the search has found them already. */
  handleSubmit(): void {
    const { searchedNick } = this;
    const found = searchedNick && !this.isCurrentUserSearched && this.contacts.getContactByNick(searchedNick);
    // The place 0 makes the click count as one on the first result, "ContactClicked_1".
    if (found) this.onContactClicked(found, 0);
  }

  /**
   * An arrow function, so that it keeps its "this" when it is handed to the lists. Analytics
   * counts places from 1: the index 2 is logged as "ContactClicked_3".
   */
  readonly onContactClicked = ({ id }: Pick<Contact, 'id'>, index: number): void => {
    this.log(this.searchValue ? 'Contacts_SearchResult' : 'Contacts_Contact', `ContactClicked_${index + 1}`);
    this.props.onContactClicked(id);
  };

  handleSearchBarFocused(): void {
    this.log('Contacts_Searchbar', 'Focused');
  }

  /**
   * Requests in both directions count, so a single sent one is enough. The watcher in the
   * constructor reads this getter and sets the flag that it checks, which is how the first true
   * becomes lasting.
   */
  private get showFriendRequestsTab(): boolean {
    const { sentFriendRequests, receivedFriendRequests } = this.friendRequests;
    return this.hasFriendRequestsTabBeenShown || sentFriendRequests.length + receivedFriendRequests.length > 0;
  }

  /** Trimmed, because phone keyboards add a space after each word. */
  private get searchedNick(): string {
    return this.searchValue.trim();
  }

  /**
   * Also true as long as the current user is unknown. Until the nicks can be compared, a submit
   * opens nobody and the search adds no exact match, so members can't end up with themselves. Case
   * doesn't matter: "Anna" and "anna" are the same nick.
   */
  private get isCurrentUserSearched(): boolean {
    const { currentUser } = this.users;
    return !currentUser || currentUser.nick.toLowerCase() === this.searchedNick.toLowerCase();
  }

  private finishLoading(): void {
    const { initialTab } = this.props;
    // Both changes belong in one action. Otherwise observers could see the loaded screen with a
    // starting tab that isn't visible. The initial tab is any string, so it is looked up among the
    // visible tabs: "friends" opens that tab if the member has it, and the first visible tab is
    // taken if not.
    runNamedAction('loading done', () => {
      this.loading = false;
      this.setActiveTab(this.visibleTabs.find(tab => tab === initialTab) ?? this.visibleTabs[0]);
    });
    const contacts = this.contacts.getContactsForTab('all');
    this.log('Contacts_Contactoverview', contacts.length > 0 ? 'ContactsAvailable' : 'NoContactShown');
    if (contacts.some(({ isOnline }) => isOnline)) this.log('Contacts_Contactoverview', 'OnlineContactsAvailable');
  }

  /** Keeps the tab if none is given, which happens when the member has switched all of them off. */
  @action private setActiveTab(tab: ScreenTab = this.activeTab): void {
    this.activeTab = tab;
  }

  private log(category: string, item: string): void {
    this.analytics.logEvent(category, item);
  }
}
