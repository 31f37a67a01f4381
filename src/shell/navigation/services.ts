import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $LaterFilesService, LaterFilesService } from '#core/modules/later-files-service.ts';
import { $LoggedInAreaService, $NavBarRegistry } from '../service-ids.ts';
import { LoggedInAreaService } from './logged-in-area-service.ts';
import { NavBarRegistry } from './nav-bar-registry.ts';
import { NavBarService } from './nav-bar-service.ts';
import { NavBarStateStore } from './nav-bar-state-store.ts';
import { NavHidingService } from './nav-hiding-service.ts';
import { $NavBarService, $NavBarStateStore, $NavHidingService } from './service-ids.ts';

export function registerServices({ globalScope, loggedInScope }: Mv3Container): void {
  globalScope.bind($LoggedInAreaService).toSingletonAutostart(LoggedInAreaService);
  loggedInScope.bind($NavBarRegistry).toSingleton(NavBarRegistry);
  loggedInScope.bind($NavBarStateStore).toSingleton(NavBarStateStore);
  loggedInScope.bind($NavHidingService).toSingleton(NavHidingService);
  loggedInScope.bind($NavBarService).toSingleton(NavBarService);
  loggedInScope.bind($LaterFilesService).toSingletonAutostart(LaterFilesService);
}
