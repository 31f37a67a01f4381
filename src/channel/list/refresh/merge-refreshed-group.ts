import type { ChannelGroup } from '../entries/channel-records.ts';

/** Maximum number of members' pictures that are replaced in one update, not counting friends. */
const CHANGED_PREVIEWS = 3;

/** Returns the new record, but only replaces a few of the members' pictures. Otherwise the row would flicker. */
export function mergeRefreshedGroup(shown: ChannelGroup, fresh: ChannelGroup, random = Math.random): ChannelGroup {
  const others = [...shown.previewMembers.others];
  const newcomers = fresh.previewMembers.others;
  for (let change = 0; change < CHANGED_PREVIEWS; change++) {
    const place = Math.floor(random() * Math.max(1, newcomers.length - 1));
    const newcomer = newcomers[place];
    if (newcomer && !others.some(({ id }) => id === newcomer.id)) others[Math.min(place, others.length)] = newcomer;
  }
  return {
    ...fresh,
    info: { ...fresh.info, mainCategoryName: shown.info.mainCategoryName },
    previewMembers: { ...fresh.previewMembers, others },
  };
}
