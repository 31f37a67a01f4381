import { initStartupServices } from '#connection/startup-services.ts';
import { dangerouslyInitMv3Container } from '#core/container/app-container.ts';
import { createAppContainer } from '#core/modules/module-service.ts';
import { appModules } from './app-modules.ts';
import { coreModule } from './core-module.ts';

/**
 * Registers all modules and starts the services that live as long as the page. Services are notified of a login in the
 * order in which they were started.
 */
export function initAppContainer(): void {
  const container = createAppContainer([coreModule, ...appModules]);
  dangerouslyInitMv3Container(container);
  container.activateAutostartServices();
  initStartupServices(container);
}
