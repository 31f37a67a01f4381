/*
 * Binds the mentor service as an autostarting singleton in the scope of the logged-in member.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { MentorService } from './mentor-service.ts';
import { $MentorService } from './service-ids.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($MentorService).toSingletonAutostart(MentorService);
}
