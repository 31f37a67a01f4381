/*
 * Declares the module that provides the mentor service, with `onLogin` as its load event and a
 * dynamic import.
 */
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { $MentorService } from './service-ids.ts';

export const mentorSystemModule = new ModuleDefinition({
  name: 'Mentor System Module',
  loadEvent: 'onLogin',
  providedServices: { $MentorService },
  load: { from: () => import('./services.ts') },
});
