import { initStartupServices } from '#connection/startup-services.ts';
import { dangerouslyInitMv3Container } from '#core/container/app-container.ts';
import { createAppContainer } from '#core/modules/module-service.ts';
import { appModules } from './app-modules.ts';
import { coreModule } from './core-module.ts';

/** Makes everything known and starts what lives as long as the page. Who watches the login first also acts first. */
export function initAppContainer(): void {
  const container = createAppContainer([coreModule, ...appModules]);
  dangerouslyInitMv3Container(container);
  container.activateAutostartServices();
  initStartupServices(container);
}
