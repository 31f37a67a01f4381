/*
 * Builds the rows of the games list as one flat array: top cards, popular groups and further
 * groups, each part under its own header. Groups are first exchanged for what list.latest returns,
 * so the split counts the members of those. In return, the ids that ChannelRows reports go to
 * list.setVisibleChannels.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { categoryHeader } from '../entries/channel-list-row.ts';
import type { ChannelGroup } from '../entries/channel-records.ts';
import { ChannelRows } from '../entries/channel-rows.tsx';
import { SmallGroupsToggle } from '../entries/small-groups-toggle.tsx';
import { splitChannelGroups } from '../entries/split-channel-groups.ts';
import type { ShownChannels } from '../refresh/live-channel-list.ts';
import { gameTexts } from './game-texts.ts';
import { buildHighlightRows } from './highlight-rows.ts';
import type { TopGameChannel } from './top-game-channel.ts';

interface GameChannelListProps {
  readonly list: ShownChannels;
  readonly top: readonly TopGameChannel[];
  readonly groups: readonly ChannelGroup[];
  readonly width: number;
  /**
   * Owned by the parent. Here it only feeds the split and the label of the toggle.
   */
  readonly showsEmptyGroups: boolean;
  readonly onToggleEmptyGroups: () => void;
  readonly trackingContentType: string;
}

/** Channels with games: those with many games as cards, followed by the other busy ones and the quiet ones. */
export const GameChannelList = createInjectedComponent(
  { name: 'GameChannelList', inject: { i18n: $I18n }, props: declareProps<GameChannelListProps>() },
  function GameChannelList({ i18n, list, top, groups, width, showsEmptyGroups, onToggleEmptyGroups, ...tracking }) {
    // With grouped set, groups of fewer than 10 members go to smallRows. If showsEmptyGroups is
    // false, those with 0 or 1 member are left out.
    const { bigRows, smallRows } = splitChannelGroups(
      groups.map(group => list.latest(group)),
      { size: 'default', grouped: true, showsEmptyGroups },
    );
    // Sits in the last header, so it stays reachable even when smallRows is empty.
    const toggle = <SmallGroupsToggle isOpen={showsEmptyGroups} onToggle={onToggleEmptyGroups} />;
    // The three headers are present even if no rows follow them.
    const rows = [
      categoryHeader('top-game-channels-header', i18n.format(gameTexts.top)),
      ...buildHighlightRows(top, width),
      categoryHeader('popular-game-channels-header', i18n.format(gameTexts.popular)),
      ...bigRows,
      categoryHeader('more-game-channels-header', i18n.format(gameTexts.more), { button: toggle }),
      ...smallRows,
    ];
    // `tracking` is what remains of the props, namely trackingContentType, which ChannelRows hands
    // to its row renderer.
    return (
      <ChannelRows
        {...tracking}
        rows={rows}
        shouldUseShortDescription
        onVisibleChannelsChanged={ids => list.setVisibleChannels(ids)}
      />
    );
  },
);
