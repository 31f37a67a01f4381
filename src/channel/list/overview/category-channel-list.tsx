/*
 * Turns one category into a flat array of rows: a header, the big rows, an optional second header
 * with a toggle, and the small rows. The open state of the toggle belongs to the parent, so a
 * press travels up through onToggleEmptyGroups and comes back as showsEmptyGroups. The ids of the
 * rows in view go to the list, which then refreshes these channels.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { categoryHeader } from '../entries/channel-list-row.ts';
import { type ChannelCategory, readableGroups } from '../entries/channel-records.ts';
import { ChannelRows } from '../entries/channel-rows.tsx';
import { SmallGroupsToggle } from '../entries/small-groups-toggle.tsx';
import { splitChannelGroups } from '../entries/split-channel-groups.ts';
import type { ShownChannels } from '../refresh/live-channel-list.ts';
import { categoryTitles } from './category-titles.ts';

interface CategoryChannelListProps {
  readonly list: ShownChannels;
  readonly category: ChannelCategory;
  readonly grouped: boolean;
  readonly showsEmptyGroups: boolean;
  readonly onToggleEmptyGroups: () => void;
}

/**
 * Ids of the categories whose channels get entries of the default size instead of condensed ones.
 */
const detailedCategories = ['games', 'lastvisited'];

/** The busy channels of a category, followed by the quiet ones. */
export const CategoryChannelList = createInjectedComponent(
  { name: 'CategoryChannelList', inject: { i18n: $I18n }, props: declareProps<CategoryChannelListProps>() },
  function CategoryChannelList({ i18n, list, category, grouped, showsEmptyGroups, onToggleEmptyGroups }) {
    const { id, name, channelGroups } = category;
    const titles = categoryTitles(id);
    // The latest records are looked up before the split, so a refreshed channel is sorted into the
    // two parts by its current data.
    const { bigRows, smallRows } = splitChannelGroups(
      readableGroups(channelGroups).map(group => list.latest(group)),
      { size: detailedCategories.includes(id) ? 'default' : 'condensed', grouped, showsEmptyGroups },
    );
    const toggle = <SmallGroupsToggle isOpen={showsEmptyGroups} onToggle={onToggleEmptyGroups} />;
    // Without grouping, the second header and with it the toggle are left out, and the small rows
    // directly follow the big ones.
    const rows = [
      categoryHeader(`${id}-top-channels-header`, i18n.format(titles.top, { category: name })),
      ...bigRows,
      ...(grouped
        ? [
            categoryHeader(`${id}-more-channels-header`, i18n.format(titles.more, { category: name }), {
              button: toggle,
            }),
          ]
        : []),
      ...smallRows,
    ];
    return (
      <ChannelRows
        rows={rows}
        shouldUseShortDescription={id === 'games'}
        trackingContentType="ChannelSelection_ChannelCategories"
        onVisibleChannelsChanged={ids => list.setVisibleChannels(ids)}
      />
    );
  },
);
