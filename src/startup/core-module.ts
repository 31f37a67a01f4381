import { registerSessionServices } from '#connection/session-services.ts';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import {
  registerAnalytics,
  registerEnvironment,
  registerFeatureServices,
  registerMessages,
  registerStorage,
} from '#core/register-core-services.ts';
import { registerCommandServices } from '#shell/commands/register-command-services.ts';
import {
  registerAppLoadingServices,
  registerKeyboardServices,
  registerLoadingScreenServices,
  registerLocationServices,
  registerNativeBackgroundStore,
  registerNativeWebViewServices,
  registerOverlayServices,
  registerScreenService,
  registerViewServices,
} from '#shell/shell-services.ts';
import { registerSnackbarService } from '#ui/feedback/snackbar-service.ts';

/**
 * Binds the services that every page has. The order matters, because services start, and are notified of a login, in
 * the order in which they are registered.
 */
const registrars = [
  registerEnvironment,
  registerSnackbarService,
  registerSessionServices,
  registerNativeBackgroundStore,
  registerCommandServices,
  registerMessages,
  registerScreenService,
  registerLoadingScreenServices,
  registerKeyboardServices,
  registerLocationServices,
  registerViewServices,
  registerAnalytics,
  registerOverlayServices,
  registerStorage,
  registerFeatureServices,
  registerAppLoadingServices,
  registerNativeWebViewServices,
];

export const coreModule = new ModuleDefinition({
  name: 'Core',
  loadStatic: container => {
    for (const register of registrars) register(container);
  },
  load: () => {},
});
