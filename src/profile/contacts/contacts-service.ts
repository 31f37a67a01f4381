/*
 * Holds one list per kind of contact and answers questions about a single list or several joined
 * ones. The lists are started when the app reports that it is ready; the getters here are computed
 * from them, so no second copy has to be kept up to date. The tab "all" means the lists chosen in
 * the settings when reading, but every list when refetching. Looking up a member by nick goes past
 * the lists: one method queries, the other then reads the cache. The screens are loaded on demand.
 */
import { computed } from 'mobx';
import type { ComponentType } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { contactsUserByNick } from '#connection/operations/contacts.ts';
import { $AuthenticatedClientService, $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { watchTruthyOnce } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { uniqueBy } from '#core/foundation/lists.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $MessengerListService } from '#messenger/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import type { AppLoadingService } from '#shell/app-loading/app-loading-service.ts';
import { $AppLoadingService } from '#shell/service-ids.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type { Contact } from './contact.ts';
import { type ContactListTab, type ContactTab, contactTabFromListType } from './contact-tab.ts';
import { ContactTabList, joinAnswers } from './contact-tab-list.ts';
import type { FriendRequestsService } from './friend-requests-service.ts';
import { FriendsTabList } from './friends-tab-list.ts';
import { LatestContactsTabList } from './latest-contacts-tab-list.ts';
import {
  $FriendRequestsService,
  type ContactsViewProps,
  type ContactsVirtualListProps,
  type ReceivedFriendRequestProps,
} from './service-ids.ts';

type ClientSettings = ServiceOf<typeof $ClientSettingsService>;
type MessengerList = ServiceOf<typeof $MessengerListService>;

/** Provides the member's contacts, and their screens to other features. */
export class ContactsService {
  /**
   * Has to keep the order of the constructor's parameters. The messenger list comes as a loader,
   * so it needn't be there when the contacts are created.
   */
  static readonly inject = [
    $AuthenticatedClientService,
    $ClientSettingsService,
    $UserOnlineStatusService,
    $FriendRequestsService,
    $AppLoadingService,
    lazy($MessengerListService),
  ] as const;

  readonly dispose = Disposable.fn();

  readonly MainView = createLateComponent(
    async () => (await import('./screen/contacts-main-view.tsx')).ContactsMainView,
    ScreenPlaceholder,
  );
  readonly ContactsView: ComponentType<ContactsViewProps> = createLateComponent(
    async () => (await import('./screen/contacts-view.tsx')).ContactsView,
    ScreenPlaceholder,
  );
  /**
   * Draws nothing while its code loads, where the screens above show a placeholder.
   */
  readonly ContactsVirtualList: ComponentType<ContactsVirtualListProps> = createLateComponent(
    async () => (await import('./list/contacts-virtual-list.tsx')).ContactsVirtualList,
    drawsNothing,
  );
  readonly ReceivedFriendRequest: ComponentType<ReceivedFriendRequestProps> = createLateComponent(
    async () => (await import('./requests/received-friend-request.tsx')).ReceivedFriendRequest,
  );

  private readonly lists: Readonly<Record<ContactListTab, ContactTabList>>;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly settings: ClientSettings,
    onlineStatus: UserOnlineStatusService,
    friendRequests: FriendRequestsService,
    appLoading: AppLoadingService,
    loadMessengerList: () => Promise<MessengerList>,
  ) {
    const createList = (tab: ContactListTab) => new ContactTabList(connection, onlineStatus, tab);
    // The order of the keys matters: `allLists` follows it, so for a contact in both friends and
    // latest, `allContacts` takes the record from friends.
    this.lists = {
      friends: new FriendsTabList(connection, onlineStatus, friendRequests),
      watchlist: createList('watchlist'),
      picora: createList('picora'),
      mentees: createList('mentees'),
      latest: new LatestContactsTabList(connection, onlineStatus, loadMessengerList),
    };
    this.dispose.track(this.allLists);
    // If the app is ready already, the lists start at once. Tracking the watch ends it with the
    // service, so that lists aren't started after disposal.
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Load the contacts after the first layout', fireImmediately: true },
        () => appLoading.isReady,
        () => {
          for (const list of this.allLists) list.start();
        },
      ),
    );
  }

  /** The lists that the member has switched on in the settings, in their order. */
  @computed get activeTabs(): readonly ContactListTab[] {
    // A type without a tab maps to an empty array, which `flatMap` drops, so three types of which
    // one has no tab give two tabs.
    return this.settings.activeContactListTabs.flatMap(type => contactTabFromListType(type) ?? []);
  }

  /** The contacts of all lists, including those that are switched off. Empty until they are loaded. */
  @computed get allContacts(): readonly Contact[] {
    return joinContacts(this.allLists);
  }

  @computed get allTabsLoaded(): boolean {
    // Also waits for lists that are switched off.
    return this.allLists.every(({ loaded }) => loaded);
  }

  getContactsForTab(tab: ContactTab): readonly Contact[] {
    // For "all", a contact in two chosen lists comes once, in the place of the first.
    return tab === 'all' ? this.contactsOfActiveTabs : this.lists[tab].contacts;
  }

  /** Whether all contacts of the tab are known. Until then, some of them may be there already. */
  answerFor(tab: ContactTab): AnswerState {
    // Looks only at the chosen lists for "all", so a failing list that is switched off doesn't
    // matter.
    return joinAnswers((tab === 'all' ? this.activeTabs : [tab]).map(name => this.lists[name].answer));
  }

  /** Whether a member is in any of the lists that are switched on. */
  isUserInActiveContactTypes(userId: string): boolean {
    return this.activeTabs.some(tab => this.isInList(tab, userId));
  }

  isInList(tab: ContactListTab, userId: string): boolean {
    return this.lists[tab].has(userId);
  }

  async fetchContacts(tab: ContactTab): Promise<void> {
    const lists = tab === 'all' ? this.allLists : [this.lists[tab]];
    // The lists load side by side, and the promise resolves when the last one is done.
    await Promise.all(lists.map(list => list.refetch()));
  }

  /**
   * Searches the whole community for the member with this nick, which may also be an earlier one. Resolves to true if
   * the service has answered. `getContactByNick` then returns the member.
   */
  async fetchContactByNick(nick: string): Promise<boolean> {
    // An ok result means only that the query was answered; if it found nobody, `getContactByNick`
    // returns undefined.
    return (await this.connection.currentMv3Client.query(contactsUserByNick, toNickVariables(nick))).isOk();
  }

  /** Returns the member found by `fetchContactByNick`. */
  getContactByNick(nick: string): Contact | undefined {
    const { currentClient } = this.connection;
    // Only reads what the client has cached. The variables have to equal those of the query, so
    // both methods take them from `toNickVariables`.
    const query = { query: contactsUserByNick.document, variables: toNickVariables(nick) };
    return currentClient.readQuery(query)?.user.userFromNick ?? undefined;
  }

  @computed private get contactsOfActiveTabs(): readonly Contact[] {
    return joinContacts(this.activeTabs.map(tab => this.lists[tab]));
  }

  private get allLists(): readonly ContactTabList[] {
    return Object.values(this.lists);
  }
}

/** Joins the lists. If a contact is in several of them, the record of the first one is used. */
const joinContacts = (lists: readonly ContactTabList[]) =>
  uniqueBy(
    lists.flatMap(({ contacts }) => contacts),
    ({ id }) => id,
  );

/**
 * Lower case makes "Anna" and "ANNA" the same query and the same cache entry.
 */
const toNickVariables = (nick: string) => ({
  nick: nick.toLowerCase(),
  pixelDensity: getPixelDensity(),
  accountForNickSwitch: true,
});
