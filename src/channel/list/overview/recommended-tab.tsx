/*
 * Loads two categories in one query, the last visited and the popular channels, and shows them
 * through CategorySections with entries of the default size. Both belong to one live list, so a
 * single refresh cycle covers the visible channels of the two sections.
 */
import { getRecommendedChannels } from '#connection/operations/channel-list.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { $ChannelListService } from '../../service-ids.ts';
import { readableGroups } from '../entries/channel-records.ts';
import { ListOrPlaceholder } from '../entries/list-or-placeholder.tsx';
import { useLiveChannelList } from '../refresh/live-channel-list.ts';
import { useRefetchAfter } from '../refresh/use-refetch-after.ts';
import { CategorySections } from './category-sections.tsx';

/** The tab with the recently visited and the most popular channels. */
export const RecommendedTab = createInjectedComponent(
  { name: 'RecommendedTab', inject: { service: $ChannelListService }, props: declareProps<{ readonly tab: number }>() },
  function RecommendedTab({ service, tab }) {
    const list = useLiveChannelList({
      operation: getRecommendedChannels,
      variables: { groupAmount: 9, pixelDensity: getPixelDensity() },
      // Either category may be missing from the answer. A channel may be in both, and its
      // refreshed record then counts for both.
      groupsOf: ({ lastVisited, popular }) =>
        [lastVisited, popular].flatMap(category => readableGroups(category?.channelGroups)),
      isActive: () => service.isTabVisible(tab),
    });
    // The periodic refresh only updates channels that the list already contains. New, removed or
    // reordered ones need the whole query again, which these two events trigger.
    useRefetchAfter(list, service.onCategoriesChanged);
    useRefetchAfter(list, service.onJoined);
    return (
      <ListOrPlaceholder list={list}>
        {({ lastVisited, popular }) => (
          <CategorySections
            list={list}
            categories={[lastVisited, popular]}
            size="default"
            trackingContentType="ChannelSelection_Recommendations"
          />
        )}
      </ListOrPlaceholder>
    );
  },
);
