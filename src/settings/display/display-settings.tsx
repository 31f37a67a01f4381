import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { displayTexts } from './display-texts.ts';
import { MenuSettings } from './menu-settings.tsx';
import { ChannelLayoutSettings } from './message-layout/channel-layout-settings.tsx';
import { AccentColorSettings } from './theme/accent-color-settings.tsx';
import { ThemeModeSettings } from './theme/theme-mode-settings.tsx';

/** How the client looks on this device. */
export const DisplaySettings = createInjectedComponent(
  { name: 'DisplaySettings', inject: { i18n: $I18n } },
  function DisplaySettings({ i18n }) {
    return (
      <Tabs>
        <TabsList>
          <Tab>
            <TabLabel>{i18n.format(displayTexts.globalTab)}</TabLabel>
          </Tab>
          <Tab>
            <TabLabel>{i18n.format(displayTexts.channelTab)}</TabLabel>
          </Tab>
        </TabsList>
        <PanelsList>
          <Panel>
            <ScrollView size="full" pb="xxlarge">
              <ListGroup title="Modus">
                <ThemeModeSettings />
              </ListGroup>
              <ListGroup title="Akzent">
                <AccentColorSettings />
              </ListGroup>
              <ListGroup title="Menüleiste anpassen">
                <MenuSettings />
              </ListGroup>
            </ScrollView>
          </Panel>
          <Panel>
            <ChannelLayoutSettings />
          </Panel>
        </PanelsList>
      </Tabs>
    );
  },
);
