/*
 * Binds the smiley box service as one autostarted instance for the logged-in scope, once the
 * module's chunk is loaded.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $SmileyboxService } from '#ui/service-ids.ts';
import { SmileyboxService } from './smileybox-service.ts';

export const smileyboxModuleChunk = {
  registerServices({ loggedInScope }: Mv3Container): void {
    loggedInScope.bind($SmileyboxService).toSingletonAutostart(SmileyboxService);
  },
};
