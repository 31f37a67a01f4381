import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $DeepLinkingService, $DeepLinkingStorage } from '../service-ids.ts';
import { DeepLinkingStorage } from './deep-linking-storage.ts';

export const deepLinkingModule = new ModuleDefinition({
  name: 'DeepLinking module',
  loadEvent: 'onLogin',
  providedServices: { $DeepLinkingService },
  loadStatic: ({ globalScope }) => globalScope.bind($DeepLinkingStorage).toSingletonAutostart(DeepLinkingStorage),
  load: { from: () => import('./services.ts') },
});
