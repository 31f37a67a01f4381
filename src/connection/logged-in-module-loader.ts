import { watchTruthy } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import type { AuthService } from './auth/auth-service.ts';
import { $AuthService } from './service-ids.ts';

/** Loads the features that a member has from the first moment on. */
export class LoggedInModuleLoader {
  static readonly inject = [$AuthService, $ModuleService] as const;

  readonly dispose = Disposable.fn();

  constructor(auth: AuthService, modules: ModuleService) {
    this.dispose.track(
      watchTruthy(
        { name: 'Load modules on login' },
        () => auth.state.kind === 'loggedIn',
        () => loadModulesForLogin(modules),
      ),
    );
  }
}

/** A module that fails costs its feature, not the login. */
function loadModulesForLogin(modules: ModuleService): void {
  for (const module of modules.knownModules) {
    if (module.activationMode !== 'onLogin') continue;
    modules.loadModule(module).catch(error => console.error(`Could not load module "${module.name}"`, error));
  }
}
