/*
 * Binds both service ids to their classes, as singletons of different scopes.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { MurvelDisplayAnimationService } from './murvel-display-animation-service.ts';
import { MurvelDisplayComponents } from './murvel-display-components.ts';
import { $MurvelDisplayAnimationService, $MurvelDisplayComponents } from './service-ids.ts';

export function registerServices({ globalScope, loggedInScope }: Mv3Container): void {
  // The components are the same for everyone and can be global. The animation reads the current
  // user's balance, so it belongs to the logged-in scope.
  bindServiceIds(
    { $MurvelDisplayComponents, $MurvelDisplayAnimationService },
    {
      $MurvelDisplayComponents: globalScope.toSingleton(MurvelDisplayComponents),
      $MurvelDisplayAnimationService: loggedInScope.toSingleton(MurvelDisplayAnimationService),
    },
  );
}
