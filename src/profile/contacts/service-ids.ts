import type { ReactNode } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { Contact } from './contact.ts';
import type { ContactTab } from './contact-tab.ts';
import type { ContactsCommandService } from './contacts-command-service.ts';
import type { ContactsService } from './contacts-service.ts';
import type { ContactsViewState } from './contacts-view-state.ts';
import type { FriendRequestUser } from './friend-request.ts';
import type { FriendRequestsService } from './friend-requests-service.ts';
import type { WatchlistService } from './watchlist-service.ts';

export interface ContactsViewProps {
  /** The tab that is open at first. Ignored if the member doesn't have it. */
  readonly initialTab?: string;
  readonly onContactClicked: (userId: string) => void;
  /** The initial search text. */
  readonly initialSearch?: string;
  readonly onSearchChanged?: (text: string) => void;
}

export interface ContactsVirtualListProps {
  /** In any order. */
  readonly contacts: readonly Contact[];
  /** The tab that determines the menu of each contact. Without it, there are no menus. */
  readonly contextMenuType?: ContactTab;
  /** If given, the contacts are shown as the results of a search for this text. */
  readonly searchText?: string;
  /** Called with the contact's place in the list, counted from 0. */
  readonly onContactClicked: (contact: Contact, index: number) => void;
  readonly header?: ReactNode;
  /** Required if the list stays mounted while another tab is shown. */
  readonly isTabActive?: boolean;
  /** Whether the online state comes from the records alone, without a subscription for each contact. */
  readonly noOnlineStatusSubscription?: boolean;
  /**
   * The element that scrolls the list together with its surroundings. Null until it is mounted. By default, the list
   * scrolls by itself.
   */
  readonly scrollParent?: HTMLElement | null;
}

export interface ReceivedFriendRequestProps {
  readonly user: FriendRequestUser;
  readonly isAccepted: boolean;
  /** Called at the press, before the service has answered. */
  readonly onAccepted?: () => void;
  readonly onAcceptError?: () => void;
  readonly onDeclined?: () => void;
  readonly hideDeclineButton?: boolean;
}

export type { Contact, FriendRequestUser };
export const contactsViewId = new ViewId<ContactsViewState>('contacts');

/** Provides the member's contacts, and their screens to other features. */
export const $ContactsService = defineServiceId<ContactsService>('$ContactsService');
export const $FriendRequestsService = defineServiceId<FriendRequestsService>('$FriendRequestsService');
export const $WatchlistService = defineServiceId<WatchlistService>('$WatchlistService');
export const $ContactsCommandService = defineServiceId<ContactsCommandService>('$ContactsCommandService');

/** The services that the module provides. */
export const contactsServices = {
  $ContactsCommandService,
  $ContactsService,
  $FriendRequestsService,
  $WatchlistService,
};
