import { watchTruthy, watchTruthyOnce } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import type { AuthService } from './auth/auth-service.ts';
import { $AuthService } from './service-ids.ts';

/** Loads all features that are needed right after the login. */
export class LoggedInModuleLoader {
  static readonly inject = [$AuthService, $ModuleService] as const;

  readonly dispose = Disposable.fn();

  constructor(auth: AuthService, modules: ModuleService) {
    // The files are requested while the service checks the login.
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

/** Loads all modules for the login. If one fails, only its feature is missing. */
function loadModulesForLogin(modules: ModuleService): void {
  for (const module of loginModules(modules)) {
    modules.loadModule(module).catch(() => {}); // the error has already been reported
  }
}

/** The list is live, so it also includes dependencies that are added while the modules are loading. */
function* loginModules({ knownModules }: ModuleService): Generator<ModuleDefinition> {
  for (const module of knownModules) if (module.activationMode === 'onLogin') yield module;
}
