/*
 * Defines the flags of the client and finds them by the numbers that the service uses. Loading
 * this module registers their ids, so an id used twice throws right at the start. None of the
 * flags has a default, so each stays undefined until it is set. A new flag also needs an entry in
 * the map below, as a number without one yields undefined.
 */
import { FeatureFlag } from './feature-flag.ts';

export const engagementSystemChatGroup = FeatureFlag.create({ id: 'engagementSystemChatGroup' });
export const tanSystemEnabled = FeatureFlag.create({ id: 'tanSystemEnabled' });
export const nickSwitchFlag = FeatureFlag.create({ id: 'nickSwitchFlag' });
export const authenticityFlag = FeatureFlag.create({ id: 'authenticityFlag' });
export const smileyTradeFlag = FeatureFlag.create({ id: 'smileyTradeFlag' });
export const disablePeriodicChannelSelectionUpdatesFlag = FeatureFlag.create({
  id: 'disablePeriodicChannelSelectionUpdatesFlag',
});
export const newAppMurvelTransferFlag = FeatureFlag.create({ id: 'newAppMurvelTransferFlag' });
export const miniChatTestFlag = FeatureFlag.create({ id: 'miniChatTestFlag' });
export const miniChatControlFlag = FeatureFlag.create({ id: 'miniChatControlFlag' });

/** The service identifies features by numbers. */
export const FlagLookupByServerNumber: ReadonlyMap<number, FeatureFlag> = new Map([
  [580, engagementSystemChatGroup],
  [585, tanSystemEnabled],
  [594, nickSwitchFlag],
  [599, authenticityFlag],
  [610, smileyTradeFlag],
  [649, disablePeriodicChannelSelectionUpdatesFlag],
  [656, newAppMurvelTransferFlag],
  [657, miniChatTestFlag],
  [658, miniChatControlFlag],
]);
