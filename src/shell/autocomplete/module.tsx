import { userDataModule } from '#connection/module.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $AutocompleteProviderService } from '../service-ids.ts';

/** The suggestions in the inputs of channels and conversations. */
export const autocompleteModule = new ModuleDefinition({
  name: 'Autcomplete InputBar module',
  dependencies: [userDataModule],
  providedServices: { $AutocompleteProviderService },
  load: { from: () => import('./services.ts') },
});
