import { type ReactNode, useState } from 'react';
import { $SystemAppService } from '#apps/service-ids.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { createLazyServiceComponent, LoadService } from '#core/modules/load-service.tsx';
import { $MurvelDisplayComponents } from '#engagement/murvel-display/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { DetailsTabContent } from '../details/details-tab-content.tsx';
import { FriendsTabContent } from '../friends/friends-tab-content.tsx';
import { ProfileAlbumsTab } from '../photos/tab/profile-albums-tab.tsx';
import type { ProfileAlbumInfo, ProfileUser } from './profile-data.ts';
import { useProfileScreen } from './profile-screen.ts';
import { profileTabIndex } from './use-profile-tab.ts';
import './profile-tabs-content.css';

const MurvelSubscription = createLazyServiceComponent({
  service: $MurvelDisplayComponents,
  selector: components => components.MurvelSubscription,
});

interface ProfileTabsContentProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  albumInfo: ProfileAlbumInfo | undefined;
}

/** The pages of the tabs. Each one is mounted when it is first shown, and stays. */
export function ProfileTabsContent({ user, isCurrentUser, albumInfo }: ProfileTabsContentProps) {
  const { activeTabIndex, setActiveTabIndex } = useProfileScreen();
  return (
    <div className="ProfilePages">
      <MurvelSubscription id={user.id} />
      <Tabs value={activeTabIndex} onChange={setActiveTabIndex}>
        <PanelsList>
          <Panel>
            <ProfileTab index={profileTabIndex.details}>
              <DetailsTabContent user={user} isCurrentUser={isCurrentUser} albumInfo={albumInfo} />
            </ProfileTab>
          </Panel>
          <Panel>
            <ProfileTab index={profileTabIndex.photos}>
              <ProfileAlbumsTab user={user} albumInfo={albumInfo} />
            </ProfileTab>
          </Panel>
          <Panel>
            <ProfileTab index={profileTabIndex.friends}>
              <FriendsTabContent user={user} isCurrentUser={isCurrentUser} />
            </ProfileTab>
          </Panel>
          {user.canSeeAdminInfo && (
            <Panel>
              <ProfileTab index={profileTabIndex.admin}>
                <AdminInfoAppView nick={user.nick} />
              </ProfileTab>
            </Panel>
          )}
        </PanelsList>
      </Tabs>
    </div>
  );
}

function ProfileTab({ index, children }: { index: number; children: ReactNode }) {
  const isShown = useProfileScreen().activeTabIndex === index;
  return (
    <div className={`ProfileTab ${isShown ? 'shown' : ''}`}>
      <ErrorBoundary name={`Tab ${index} of a profile`} fallback={retry => <FailureNotice onRetry={retry} />}>
        {children}
      </ErrorBoundary>
    </div>
  );
}

/** The service's app in the admin tab. If it closes itself, the first tab is shown. It opens again with its tab. */
function AdminInfoAppView({ nick }: { nick: string }) {
  const { activeTabIndex, setActiveTabIndex } = useProfileScreen();
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && activeTabIndex === profileTabIndex.admin) setIsClosed(false);
  const close = () => {
    setIsClosed(true);
    setActiveTabIndex(profileTabIndex.details);
  };
  return (
    <div className="ProfileAdminTab">
      {!isClosed && (
        <LoadService service={$SystemAppService}>
          {({ GenericSystemApp }) => (
            <GenericSystemApp
              appId="AdminInfoApp"
              viewType="inline"
              customSlashCommand={`/ai ${nick}`}
              onAppClose={close}
            />
          )}
        </LoadService>
      )}
    </div>
  );
}
