import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { ChannelLayoutSettings } from '../display/message-layout/channel-layout-settings.tsx';
import { channelTexts } from './channel-texts.ts';
import { FunctionSettings } from './function-settings.tsx';

/** How channels look, and how they behave. */
export function ChannelSettings() {
  const i18n = useService($I18n);
  return (
    <Tabs>
      <TabsList>
        <Tab>
          <TabLabel>{i18n.format(channelTexts.layoutTab)}</TabLabel>
        </Tab>
        <Tab>
          <TabLabel>{i18n.format(channelTexts.functionTab)}</TabLabel>
        </Tab>
      </TabsList>
      <PanelsList>
        <Panel>
          <ChannelLayoutSettings />
        </Panel>
        <Panel>
          <FunctionSettings />
        </Panel>
      </PanelsList>
    </Tabs>
  );
}
