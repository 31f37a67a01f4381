/*
 * Binds the contacts services to the scope of the logged-in member, each as a singleton.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ContactsCommandService } from './contacts-command-service.ts';
import { ContactsService } from './contacts-service.ts';
import { FriendRequestsService } from './friend-requests-service.ts';
import { contactsServices } from './service-ids.ts';
import { WatchlistService } from './watchlist-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  // The watchlist service is the one without autostart. It holds no state and only acts when one
  // of its methods is called, so nothing is missed before its first use.
  bindServiceIds(contactsServices, {
    $ContactsService: loggedInScope.toSingletonAutostart(ContactsService),
    $ContactsCommandService: loggedInScope.toSingletonAutostart(ContactsCommandService),
    $FriendRequestsService: loggedInScope.toSingletonAutostart(FriendRequestsService),
    $WatchlistService: loggedInScope.toSingleton(WatchlistService),
  });
}
