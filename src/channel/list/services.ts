/*
 * Binds the channel list's service to the logged-in scope as a singleton that starts by itself.
 */
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $ChannelListService } from '../service-ids.ts';
import { ChannelListService } from './channel-list-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($ChannelListService).toSingletonAutostart(ChannelListService);
}
