import { watchTruthy, watchTruthyOnce } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import type { AuthService } from './auth/auth-service.ts';
import { $AuthService } from './service-ids.ts';

/** Loads the features that a member has from the first moment on. */
export class LoggedInModuleLoader {
  static readonly inject = [$AuthService, $ModuleService] as const;

  readonly dispose = Disposable.fn();

  constructor(auth: AuthService, modules: ModuleService) {
    // The files, which the page has fetched already, are read while the service looks at the login.
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Fetch modules while logging in', fireImmediately: true },
        () => auth.state.kind === 'loggingIn',
        () => {
          for (const module of loginModules(modules)) module.prefetch();
        },
      ),
    );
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
  for (const module of loginModules(modules)) {
    modules.loadModule(module).catch(() => {}); // it has been reported
  }
}

/** Live: dependencies that become known on the way are reached too. */
function* loginModules({ knownModules }: ModuleService): Generator<ModuleDefinition> {
  for (const module of knownModules) if (module.activationMode === 'onLogin') yield module;
}
