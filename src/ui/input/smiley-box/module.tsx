/*
 * Declares the smiley box service and imports its implementation dynamically, apart from the code
 * that needs this definition.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $SmileyboxService } from '#ui/service-ids.ts';

export const smileyboxModule = new ModuleDefinition({
  name: 'Smileybox module',
  providedServices: { $SmileyboxService },
  load: { from: async () => (await import('./services.ts')).smileyboxModuleChunk },
});
