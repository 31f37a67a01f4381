/*
 * Builds a tab bar and its panels from one array. Both lists are mapped in the same order, so a
 * title and its content stay at the same index.
 */
import type { ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';

interface SettingsTabsProps {
  /**
   * The id of the title is the key of both the tab and the panel, so two tabs must not share a
   * title descriptor. The title is translated only when it is rendered.
   */
  tabs: readonly { readonly title: MessageDescriptor; readonly content: ReactNode }[];
}

/** A settings page split into tabs. */
export function SettingsTabs({ tabs }: SettingsTabsProps) {
  const i18n = useService($I18n);
  return (
    <Tabs>
      <TabsList>
        {tabs.map(({ title }) => (
          <Tab key={title.id}>
            <TabLabel>{i18n.format(title)}</TabLabel>
          </Tab>
        ))}
      </TabsList>
      <PanelsList>
        {tabs.map(({ title, content }) => (
          <Panel key={title.id}>{content}</Panel>
        ))}
      </PanelsList>
    </Tabs>
  );
}
