import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import {
  $IgnoreService,
  $OnlineStatusService,
  $UserDataComponents,
  $UserOnlineStatusService,
  $UserService,
} from './service-ids.ts';
import { IgnoreService } from './user/ignore-service.ts';
import { OnlineStatusService } from './user/online-status-service.ts';
import { UserDataComponents } from './user/user-data-components.tsx';
import { UserOnlineStatusService } from './user/user-online-status-service.ts';
import { UserService } from './user/user-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(
    { $UserDataComponents, $OnlineStatusService, $UserService, $UserOnlineStatusService, $IgnoreService },
    {
      $UserDataComponents: loggedInScope.toSingletonAutostart(UserDataComponents),
      $OnlineStatusService: loggedInScope.toSingletonAutostart(OnlineStatusService),
      $UserService: loggedInScope.toSingleton(UserService),
      $UserOnlineStatusService: loggedInScope.toSingleton(UserOnlineStatusService),
      $IgnoreService: loggedInScope.toSingleton(IgnoreService),
    },
  );
}
