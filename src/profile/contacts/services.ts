import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $ContactsService, $FriendRequestsService } from '../service-ids.ts';
import { ContactsService } from './contacts-service.ts';
import { FriendRequestsService } from './friend-requests-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    { $ContactsService, $FriendRequestsService },
    {
      $ContactsService: loggedInScope.toSingletonAutostart(ContactsService),
      $FriendRequestsService: loggedInScope.toSingletonAutostart(FriendRequestsService),
    },
  );
}
