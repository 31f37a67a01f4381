/*
 * Binds the sound service as a singleton of the logged-in scope, not the global one.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $SoundService } from '../service-ids.ts';
import { SoundService } from './sound-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($SoundService).toSingleton(SoundService);
}
