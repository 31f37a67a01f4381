/*
 * Shows the tabs in four set-ups: with few names, with many names, around draggable content, and
 * controlled from outside. Three of them go through SampleTabs, which builds the tabs and the
 * panels from one list of names and hands its other props on to Tabs. Without a value Tabs is left
 * to keep its own index; ControlledTabs holds the index itself and decides which changes to
 * accept.
 */
import { useState } from 'react';
import { SearchInput } from '#ui/controls/inputs/search-input.tsx';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import type { MountingType } from '#ui/controls/tabs/tabs-manager.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { SnapCarousel } from '#ui/media/carousel/snap-carousel.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Three names, so this list stays below the four tabs from which the row is said to scroll. The
 * five contacts exceed it.
 */
const channelSettings = ['Darstellung', 'Funktion', 'Sonstiges'];
const contacts = ['Freunde', 'Beobachtet', 'Anfragen', 'Zuletzt gesehen', 'Ignoriert'];

export default function TabsPage() {
  return (
    <>
      <Specimen title="Fixed: keeps its own index">
        <SampleTabs names={channelSettings} />
      </Specimen>
      <Specimen title="Scrollable from the fourth tab on; only the active panel is mounted">
        <SampleTabs names={contacts} mountingType="unmountInactive" />
      </Specimen>
      <Specimen title="Draggable content inside a panel keeps its drags">
        <TabsAroundDrags />
      </Specimen>
      <Specimen title="Controlled by an owner who refuses the last tab">
        <ControlledTabs />
      </Specimen>
    </>
  );
}

/**
 * Pass `value` and `onChange` together to control the tabs, or leave both out.
 */
interface SampleTabsProps {
  names: string[];
  mountingType?: MountingType;
  value?: number;
  onChange?: (index: number) => void;
}

/**
 * Tabs and panels are matched by position, so both must map the same array in the same order. The
 * names are also React keys and must be unique within a list. The rest props are spread, so a prop
 * that the caller omits isn't passed to Tabs at all.
 */
function SampleTabs({ names, ...tabs }: SampleTabsProps) {
  return (
    <Flex height={240} maxWidth={390} bg="contentLightBg" shadow="Shadow1">
      <Tabs {...tabs}>
        <TabsList>
          {names.map(name => (
            <Tab key={name}>
              <TabLabel>{name}</TabLabel>
            </Tab>
          ))}
        </TabsList>
        <PanelsList>
          {names.map(name => (
            <Panel key={name}>
              <ScrollView flex={1} p="base">
                <SamplePanel name={name} />
              </ScrollView>
            </Panel>
          ))}
        </PanelsList>
      </Tabs>
    </Flex>
  );
}

/**
 * The search text lives in this component. It is lost when the panel is unmounted, which makes the
 * effect of `unmountInactive` visible: type something, change the tab and come back.
 */
function SamplePanel({ name }: { name: string }) {
  const [search, setSearch] = useState('');
  return (
    <FlexCol gap="small" flexShrink={0}>
      <Text type="title">{name}</Text>
      <SearchInput size="condensed" placeholder="Suchen" value={search} onChange={({ value }) => setSearch(value)} />
      {Array.from({ length: 8 }, (_, row) => `${name} ${row + 1}`).map(text => (
        <Text key={text}>{text}</Text>
      ))}
    </FlexCol>
  );
}

/**
 * There is no TabsList here, so no tab can be pressed. The first panel has plain text above a
 * carousel, which gives one place to drag the view and one to drag the pictures.
 */
function TabsAroundDrags() {
  return (
    <Flex height={200} maxWidth={390} bg="contentLightBg" shadow="Shadow1" data-test-id="nested">
      <Tabs>
        <PanelsList>
          <Panel>
            <FlexCol flex={1}>
              <Text m="base">Hier wechselt die Ansicht.</Text>
              <SnapCarousel items={contacts} renderItem={name => <Text m="base">Bild: {name}</Text>} />
            </FlexCol>
          </Panel>
          <Panel>
            <Text m="base">Die nächste Ansicht.</Text>
          </Panel>
        </PanelsList>
      </Tabs>
    </Flex>
  );
}

/**
 * Starts on index 1, 'Funktion'. Choosing index 0 passes the check and is stored. Choosing index
 * 2, 'Sonstiges', fails `index < 2`, so the value stays as it was and Tabs must go on showing the
 * old tab.
 */
function ControlledTabs() {
  const [value, setValue] = useState(1);
  return <SampleTabs names={channelSettings} value={value} onChange={index => index < 2 && setValue(index)} />;
}
