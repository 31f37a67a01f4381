import { defineOperation } from '../client/graphql-operation.ts';
import {
  AcceptFriendRequestDocument,
  AddToWatchlistDocument,
  CancelFriendRequestDocument,
  CancelFriendshipDocument,
  CommonFriendsDocument,
  ContactListChangedDocument,
  ContactsUserByNickDocument,
  DeclineFriendRequestDocument,
  FriendRequestEventsDocument,
  FriendRequestsDocument,
  FriendStateChangedEventDocument,
  GetContactsDocument,
  RemoveFromWatchlistDocument,
} from './contacts.generated.ts';

export const contactsUserByNick = defineOperation(ContactsUserByNickDocument, ['user', 'userFromNick']);
export const getContacts = defineOperation(GetContactsDocument, ['user', 'contactList', 'contacts']);
export const friendRequests = defineOperation(FriendRequestsDocument, ['contacts']);
export const friendRequestEvents = defineOperation(FriendRequestEventsDocument, ['contactsEvent']);
export const friendStateChangedEvent = defineOperation(FriendStateChangedEventDocument, ['friendStateChanged']);
export const cancelFriendRequest = defineOperation(CancelFriendRequestDocument, ['contacts', 'cancelFriendRequest']);
export const cancelFriendship = defineOperation(CancelFriendshipDocument, ['contacts', 'cancelFriendship']);
export const acceptFriendRequest = defineOperation(AcceptFriendRequestDocument, ['contacts', 'acceptFriendRequest']);
export const declineFriendRequest = defineOperation(DeclineFriendRequestDocument, ['contacts', 'declineFriendRequest']);
export const addToWatchlist = defineOperation(AddToWatchlistDocument, ['contacts', 'addToWatchlist']);
export const removeFromWatchlist = defineOperation(RemoveFromWatchlistDocument, ['contacts', 'removeFromWatchlist']);
export const contactListChanged = defineOperation(ContactListChangedDocument, ['contactListEvent']);
export const commonFriends = defineOperation(CommonFriendsDocument, ['contacts', 'commonFriends']);
