/*
 * Loads the member's categories as one live list and hands them to CategorySections as condensed
 * rows. The list shows cached data or a fresh answer, and refreshes the visible channels only
 * while this tab is the visible one. The tab number from the props ties the two together.
 */
import { getChannelCategories } from '#connection/operations/channel-list.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import { $ChannelListService } from '../../service-ids.ts';
import { readableGroups } from '../entries/channel-records.ts';
import { ListOrPlaceholder } from '../entries/list-or-placeholder.tsx';
import { useLiveChannelList } from '../refresh/live-channel-list.ts';
import { useRefetchAfter } from '../refresh/use-refetch-after.ts';
import { CategorySections } from './category-sections.tsx';

/** The tab with the categories that the member has chosen, in their order. */
export const CategoriesTab = createInjectedComponent(
  { name: 'CategoriesTab', inject: { service: $ChannelListService }, props: declareProps<{ readonly tab: number }>() },
  function CategoriesTab({ service, tab }) {
    // Four channels are one more than a section shows, which is just enough to tell whether it
    // needs the button for all channels.
    const list = useLiveChannelList({
      operation: getChannelCategories,
      variables: { groupAmount: 4, pixelDensity: getPixelDensity() },
      // A category can be null here, hence the optional access.
      groupsOf: categories => categories.flatMap(category => readableGroups(category?.channelGroups)),
      isActive: () => service.isTabVisible(tab),
    });
    useRefetchAfter(list, service.onCategoriesChanged);
    return (
      <ListOrPlaceholder list={list}>
        {categories => (
          <CategorySections
            list={list}
            categories={categories}
            size="condensed"
            trackingContentType="ChannelSelection_ChannelCategories"
          />
        )}
      </ListOrPlaceholder>
    );
  },
);
