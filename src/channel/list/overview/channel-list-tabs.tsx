/*
 * Shows the three tabs of the channel list with their panels. The active tab is a number held by
 * the channel list service, and both rows of elements are drawn from the same array, so a label
 * and its panel share an index. Each panel's content receives that index to find out whether it is
 * visible.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { $ChannelListService } from '../../service-ids.ts';
import { channelListTexts } from '../channel-list-texts.ts';
import { GamesTab } from '../games/games-tab.tsx';
import { CategoriesTab } from './categories-tab.tsx';
import { RecommendedTab } from './recommended-tab.tsx';

/**
 * The position is the tab's number in the service, so a new order changes what a stored number
 * means. The names are also keys of channelListTexts and parts of logged events.
 */
const tabs = [
  { name: 'recommended', Content: RecommendedTab },
  { name: 'games', Content: GamesTab },
  { name: 'categories', Content: CategoriesTab },
] as const;

export const ChannelListTabs = createInjectedComponent(
  { name: 'ChannelListTabs', inject: { i18n: $I18n, list: $ChannelListService } },
  function ChannelListTabs({ i18n, list }) {
    const logEvent = useLogEvent();
    // Switching to tab 1 logs "Tabbar_SwitchTo_games".
    const change = (tab: number) => {
      list.setActiveTab(tab);
      logEvent('ChannelSelection_Navigation', `Tabbar_SwitchTo_${tabs[tab]!.name}`);
    };
    return (
      <Tabs value={list.activeTab} onChange={change}>
        <TabsList>
          {tabs.map(({ name }) => (
            <Tab key={name}>
              <TabLabel>{i18n.format(channelListTexts[name])}</TabLabel>
            </Tab>
          ))}
        </TabsList>
        <PanelsList>
          {tabs.map(({ name, Content }, tab) => (
            <Panel key={name}>
              <Content tab={tab} />
            </Panel>
          ))}
        </PanelsList>
      </Tabs>
    );
  },
);
