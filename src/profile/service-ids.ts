import type { ReactNode } from 'react';
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { Contact } from './contacts/contact.ts';
import type { ContactTab } from './contacts/contact-tab.ts';
import type { ContactsCommandService } from './contacts/contacts-command-service.ts';
import type { ContactsService } from './contacts/contacts-service.ts';
import type { ContactsViewState } from './contacts/contacts-view-state.ts';
import type { FriendRequestUser } from './contacts/friend-request.ts';
import type { FriendRequestsService } from './contacts/friend-requests-service.ts';
import type { WatchlistService } from './contacts/watchlist-service.ts';
import type { MemberActionsService } from './member-actions-service.ts';
import type { AlbumDetailsViewState } from './photos/album-details-view-state.ts';
import type { AlbumPhotoUploadService } from './photos/upload/album-photo-upload-service.ts';
import type { LoggedOutProfileService } from './photos/upload/logged-out-profile-service.ts';
import type { ProfilePictureUploadService } from './photos/upload/profile-picture-upload-service.ts';
import type { ProfileNavigationService } from './profile-navigation-service.ts';
import type { ProfileService } from './profile-service.ts';
import type { ProfileViewParams } from './profile-view-params.ts';
import type { AlbumPicturesService } from './quick-card/album-pictures-service.ts';
import type { ProfileVisitors } from './visitors/profile-visitors.ts';
import type { ProfileVisitorsBadgeService } from './visitors/profile-visitors-badge-service.ts';
import type { ProfileVisitorsPanelService } from './visitors/profile-visitors-panel-service.ts';
import type { ProfileVisitorsService } from './visitors/profile-visitors-service.ts';

/** Who is looked for in the contacts is told to whoever shows them. */
export interface ContactsViewProps {
  /** Where it is shown; otherwise the first tab opens. */
  readonly initialTab?: string;
  readonly onContactClicked: (userId: string) => void;
}

export interface ContactsVirtualListProps {
  /** In any order. */
  readonly contacts: readonly Contact[];
  /** Where they stand decides what can be done with them; without it they have no menu. */
  readonly contextMenuType?: ContactTab;
  /** Makes it a list of found contacts. */
  readonly searchText?: string;
  /** Their place in the list counts from 0. */
  readonly onContactClicked: (contact: Contact, index: number) => void;
  readonly header?: ReactNode;
  /** They are shown as online as their records say, and nobody is watched. */
  readonly noOnlineStatusSubscription?: boolean;
  /** Scrolls the list with all that is around it; null until it is there. Without one, the list scrolls by itself. */
  readonly scrollParent?: HTMLElement | null;
}

export interface ReceivedFriendRequestProps {
  readonly user: FriendRequestUser;
  readonly isAccepted: boolean;
  /** At the press, before the service has answered. */
  readonly onAccepted?: () => void;
  readonly onAcceptError?: () => void;
  readonly onDeclined?: () => void;
  readonly hideDeclineButton?: boolean;
}

export interface VisitorsPanelProps {
  readonly title: string;
  readonly overflowButtonText: string;
  readonly onOverflowClicked: () => void;
  /** Counts from 0. */
  readonly onVisitorClick: (index: number, userId: string, nick: string) => void;
  readonly disableOverflow?: boolean;
  readonly showTopSpacer?: boolean;
}

export interface ProfileVisitorsViewProps {
  readonly showTitlebar?: boolean;
  readonly onBack?: () => void;
}

export const profileViewId = new ViewId<ProfileViewParams>('profile', ['profileViewId']);
export type { Contact, FriendRequestUser };
export const albumDetailsViewId = new ViewId<AlbumDetailsViewState>('albumDetails', ['albumDetailsViewId']);
export const contactsViewId = new ViewId<ContactsViewState>('contacts');
export const profileVisitorsViewId = new ViewId('profileVisitors');

/** Lends the profile's screens. */
export const $ProfileService = defineServiceId<ProfileService>('$ProfileService');
/** The one way to open a profile. */
export const $ProfileNavigationService = defineServiceId<ProfileNavigationService>('$ProfileNavigationService');

export const $ProfilePictureUploadService =
  defineServiceId<ProfilePictureUploadService>('$ProfilePictureUploadService');

export const $AlbumPicturesService = defineServiceId<AlbumPicturesService>('$AlbumPicturesService');
export const $AlbumPhotoUploadService = defineServiceId<AlbumPhotoUploadService>('$AlbumPhotoUploadService');
export const $LoggedOutProfileService = defineServiceId<LoggedOutProfileService>('$LoggedOutProfileService');

/** What members do with each other. */
export const $MemberActionsService = defineServiceId<MemberActionsService>('$MemberActionsService');

/** Lends the contacts' screens. */
export const $ContactsService = defineServiceId<ContactsService>('$ContactsService');
export const $FriendRequestsService = defineServiceId<FriendRequestsService>('$FriendRequestsService');
export const $WatchlistService = defineServiceId<WatchlistService>('$WatchlistService');
export const $ContactsCommandService = defineServiceId<ContactsCommandService>('$ContactsCommandService');

/** Lends the visitors' screens. */
export const $ProfileVisitors = defineServiceId<ProfileVisitors>('$ProfileVisitors');
export const $ProfileVisitorsService = defineServiceId<ProfileVisitorsService>('$ProfileVisitorsService');
export const $ProfileVisitorsBadgeService =
  defineServiceId<ProfileVisitorsBadgeService>('$ProfileVisitorsBadgeService');
export const $ProfileVisitorsPanelService =
  defineServiceId<ProfileVisitorsPanelService>('$ProfileVisitorsPanelService');

/** What each of the three modules provides. */
export const profileServices = {
  $AlbumPhotoUploadService,
  $AlbumPicturesService,
  $LoggedOutProfileService,
  $MemberActionsService,
  $ProfileNavigationService,
  $ProfilePictureUploadService,
  $ProfileService,
};
export const contactsServices = {
  $ContactsCommandService,
  $ContactsService,
  $FriendRequestsService,
  $WatchlistService,
};
export const profileVisitorsServices = {
  $ProfileVisitors,
  $ProfileVisitorsBadgeService,
  $ProfileVisitorsPanelService,
  $ProfileVisitorsService,
};
