/*
 * Renders several categories below each other in a single list of rows. buildCategorySections
 * decides which channels and buttons appear, and this component supplies the latest record of each
 * channel and the button itself. A press on the button logs an event and opens the category's own
 * screen. The ids of visible channels flow back to the list, which refreshes them.
 */
import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { channelListNavigation } from '../channel-list-router.ts';
import { channelListTexts } from '../channel-list-texts.ts';
import type { EntrySize } from '../entries/channel-list-row.ts';
import type { ChannelCategory } from '../entries/channel-records.ts';
import { ChannelRows } from '../entries/channel-rows.tsx';
import type { ShownChannels } from '../refresh/live-channel-list.ts';
import { buildCategorySections } from './build-category-sections.ts';

interface CategorySectionsProps {
  readonly list: ShownChannels;
  readonly categories: readonly ChannelCategory[];
  readonly size: EntrySize;
  readonly trackingContentType: string;
}

/** The first channels of each category, with a button that shows all of them. */
export const CategorySections = createInjectedComponent(
  { name: 'CategorySections', inject: { i18n: $I18n }, props: declareProps<CategorySectionsProps>() },
  function CategorySections({ i18n, list, categories, size, trackingContentType }) {
    const logEvent = useLogEvent();
    const navigate = channelListNavigation.useNavigate();
    // Logs the opening once after mounting, and not on later renders, as long as both dependencies
    // stay the same.
    useEffect(() => logEvent(trackingContentType, 'Channellist_Opened'), [logEvent, trackingContentType]);

    // The id is compared in lower case, so both "lastVisited" and "lastvisited" open an ungrouped
    // screen. Other categories are split into a top part and a part with more channels.
    const openCategory = ({ id, name }: ChannelCategory) => {
      logEvent(trackingContentType, `Channellist_All_${name}ChannelsClicked`);
      navigate('category', { params: { id, grouped: id.toLowerCase() !== 'lastvisited' } });
    };
    const rows = buildCategorySections(categories, {
      size,
      // Called while the rows are built, so they contain the refreshed records instead of those
      // from the answer.
      latest: group => list.latest(group),
      drawAllButton: category => (
        <TextPillButton text={i18n.format(channelListTexts.all)} onPress={() => openCategory(category)} />
      ),
    });
    return (
      <ChannelRows
        rows={rows}
        trackingContentType={trackingContentType}
        onVisibleChannelsChanged={ids => list.setVisibleChannels(ids)}
      />
    );
  },
);
