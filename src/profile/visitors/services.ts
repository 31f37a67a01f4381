/*
 * Binds each service id of the feature to its class, as singletons in the logged-in scope, so the
 * features share one visitor list and one badge state.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ProfileVisitors } from './profile-visitors.ts';
import { ProfileVisitorsBadgeService } from './profile-visitors-badge-service.ts';
import { ProfileVisitorsPanelService } from './profile-visitors-panel-service.ts';
import { ProfileVisitorsService } from './profile-visitors-service.ts';
import { profileVisitorsServices } from './service-ids.ts';

/**
 * ProfileVisitors is the one that starts by itself: its constructor registers the command, which
 * must work before anyone asks for the service.
 */
export function registerServices({ loggedInScope }: Mv3Container): void {
  bindServiceIds(profileVisitorsServices, {
    $ProfileVisitors: loggedInScope.toSingletonAutostart(ProfileVisitors),
    $ProfileVisitorsService: loggedInScope.toSingleton(ProfileVisitorsService),
    $ProfileVisitorsBadgeService: loggedInScope.toSingleton(ProfileVisitorsBadgeService),
    $ProfileVisitorsPanelService: loggedInScope.toSingleton(ProfileVisitorsPanelService),
  });
}
