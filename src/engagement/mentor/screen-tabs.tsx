/*
 * Renders a row of tab labels and a scrollable panel for each. Labels and panels come from two
 * passes over the same array, so they match by position. The index of the active tab is local
 * state, which `Tabs` receives and changes through its callback.
 */
import { type ReactNode, useState } from 'react';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';

interface ScreenTabsProps {
  initialTab?: number;
  /**
   * The title's id is the React key in both passes, so each tab needs a title of its own.
   */
  tabs: readonly { readonly title: MessageDescriptor; readonly content: ReactNode }[];
}

/** A screen of explanations, split into tabs. */
export function ScreenTabs({ initialTab = 0, tabs }: ScreenTabsProps) {
  // The prop counts on the first render; a later change of `initialTab` doesn't switch the tab.
  const [activeTab, setActiveTab] = useState(initialTab);
  return (
    <FlexCol flex={1} minSize={0} bg="contentBg">
      <Tabs value={activeTab} onChange={setActiveTab}>
        <TabsList>
          {tabs.map(({ title }) => (
            <Tab key={title.id}>
              <TabLabel>
                <FormattedMessage id={title} />
              </TabLabel>
            </Tab>
          ))}
        </TabsList>
        <PanelsList>
          {tabs.map(({ title, content }) => (
            <Panel key={title.id}>
              <ScrollView flex={1} minWidth={0} tabIndex={0}>
                {content}
              </ScrollView>
            </Panel>
          ))}
        </PanelsList>
      </Tabs>
    </FlexCol>
  );
}
