/*
 * Draws the member's contact lists as a scrollable row of tabs with one panel per tab. The view
 * model owns the order of the tabs and the active one, and a change of tab goes back to it as an
 * index. The tab row and the panels therefore have to be built from the same visibleTabs in the
 * same order. Each panel learns whether it is the active one, and its content is chosen by the
 * name of the tab.
 */
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { TextBadge } from '#ui/controls/badges.tsx';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { TabLabel } from '#ui/controls/tabs/tab-label.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { FriendRequests } from '../requests/friend-requests.tsx';
import { ContactsTabView } from './contacts-tab-view.tsx';
import type { ContactsViewModel } from './contacts-view-model.ts';
import { MentorSystem } from './mentor-system.tsx';
import { contactsScreenTabs, type ScreenTab } from './screen-tabs.ts';

export const ContactsTabs = namedObserver<{ screen: ContactsViewModel }>('ContactsTabs', ({ screen }) => {
  // The index is -1 if the active tab isn't among the visible ones, for example 'all' with only
  // ['friends'] visible. The tab bar then gets 0, while the panels compare with the raw -1, so
  // none of them counts as active until the view model has moved to a visible tab.
  const { visibleTabs, activeTabIndex } = screen;
  return (
    <Tabs
      key={visibleTabs.join()} // otherwise a new tab would reuse the panel of another one
      variant="scrollable"
      value={Math.max(activeTabIndex, 0)}
      onChange={screen.setActiveTabIndex}
    >
      <TabsList>
        {visibleTabs.map(tab => (
          <Tab key={tab}>
            <Title tab={tab} />
          </Tab>
        ))}
      </TabsList>
      <PanelsList>
        {visibleTabs.map((tab, index) => (
          <Panel key={tab}>
            <TabContent tab={tab} isActive={index === activeTabIndex} screen={screen} />
          </Panel>
        ))}
      </PanelsList>
    </Tabs>
  );
});

const Title = namedObserver<{ tab: ScreenTab }>('ContactsTabTitle', ({ tab }) => {
  const title = useService($I18n).format(contactsScreenTabs[tab].title);
  const { mentorStatus } = useService($MentorService);
  const mayBecomeMentor = tab === 'mentees' && mentorStatus?.__typename === 'MentorStatusAvailable';
  return (
    <Flex alignItems="center" gap="tiny">
      <TabLabel>{title}</TabLabel>
      {mayBecomeMentor && <TextBadge text="1" colorPreset="accent" />}
    </Flex>
  );
});

interface TabContentProps {
  tab: ScreenTab;
  isActive: boolean;
  screen: ContactsViewModel;
}

/**
 * Two tabs have components of their own. The others fall through to the plain contact list, so a
 * further tab of that sort needs no case here.
 */
function TabContent({ tab, isActive, screen }: TabContentProps) {
  if (tab === 'friendrequests') return <FriendRequests isTabActive={isActive} />;
  if (tab === 'mentees') return <MentorSystem isActive={isActive} onContactClicked={screen.onContactClicked} />;
  return <ContactsTabView tab={tab} isActive={isActive} onContactClicked={screen.onContactClicked} />;
}
