/*
 * Declares the sound module, whose services are in a file of their own that is imported
 * dynamically when `load.from` is called.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { settingsModule } from '#settings/module.tsx';
import { $SoundService } from '../service-ids.ts';

export const soundModule = new ModuleDefinition({
  name: 'Sound Module',
  loadEvent: 'onLogin',
  dependencies: [settingsModule],
  providedServices: { $SoundService },
  load: { from: () => import('./services.ts') },
});
