import { $SystemAppService } from '#apps/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Panel } from '#ui/controls/tabs/panel.tsx';
import { PanelsList } from '#ui/controls/tabs/panels-list.tsx';
import { Tab } from '#ui/controls/tabs/tab.tsx';
import { Tabs } from '#ui/controls/tabs/tabs.tsx';
import { TabsList } from '#ui/controls/tabs/tabs-list.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { EditAlbums } from '../photos/edit/edit-albums.tsx';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';
import { profileTabTexts } from '../view/profile-tab-texts.ts';
import { ProfileTabTitle } from '../view/profile-tab-title.tsx';
import { profileTabIndex } from '../view/use-profile-tab.ts';
import { DetailsContent } from './details/details-content.tsx';
import { EditProfileTitleBar, editTitleTexts } from './edit-profile-title-bar.tsx';
import { editNavigation } from './edit-router.ts';
import type { ProfileEditor } from './profile-editor.ts';

const { Router } = editNavigation;

const texts = defineTexts({
  nickSwitch: { id: 'profile.edit.nick-switch', de: 'Nickname ändern', en: 'Change nickname' },
});

interface EditProfileScreensProps {
  userId: string;
  editor: ProfileEditor;
  albumInfo: ProfileAlbumInfo | undefined;
  goBack: () => void;
}

export function EditProfileScreens({ userId, editor, albumInfo, goBack }: EditProfileScreensProps) {
  const i18n = useService($I18n);
  return (
    <Router rootPath="overview" hideTitleBar>
      <Router.Route path="overview" title={i18n.format(editTitleTexts.title)}>
        <FlexCol flex={1} minHeight={0} bg="contentBg">
          <FlexCol
            position="relative"
            flexShrink={0}
            zIndex={ZIndexLayer.OVERCONTENT}
            bg="contentLightBg"
            shadow="Shadow1"
          >
            <EditProfileTitleBar userId={userId} editor={editor.albumsEditor} goBack={goBack} />
            <EditProfileTabs />
          </FlexCol>
          <EditProfileContentTabs userId={userId} editor={editor} albumInfo={albumInfo} />
        </FlexCol>
      </Router.Route>
      <Router.Route path="nickSwitch" title={i18n.format(texts.nickSwitch)}>
        <NickSwitch />
      </Router.Route>
    </Router>
  );
}

/** Returns the shared tab. The profile has more tabs than its editor, which then shows the photos. */
function useEditTab() {
  const { activeTabIndex, setActiveTabIndex } = useProfileScreen();
  return { value: Math.min(activeTabIndex, profileTabIndex.photos), onChange: setActiveTabIndex };
}

function EditProfileTabs() {
  const i18n = useService($I18n);
  return (
    <Flex height={48}>
      <Tabs {...useEditTab()} variant="fixed">
        <TabsList>
          <Tab>
            <ProfileTabTitle title={i18n.format(profileTabTexts.details)} />
          </Tab>
          <Tab>
            <ProfileTabTitle title={i18n.format(profileTabTexts.photos)} />
          </Tab>
        </TabsList>
      </Tabs>
    </Flex>
  );
}

function EditProfileContentTabs({ userId, editor, albumInfo }: Omit<EditProfileScreensProps, 'goBack'>) {
  return (
    <Tabs {...useEditTab()}>
      <PanelsList>
        <Panel>
          <KeyboardAvoidance type="shrink">
            <DetailsContent editor={editor.detailsEditor} />
          </KeyboardAvoidance>
        </Panel>
        <Panel>
          <KeyboardAvoidance type="shrink">
            <ErrorBoundary name="Albums in the editor" fallback={retry => <FailureNotice onRetry={retry} />}>
              <EditAlbums userId={userId} editor={editor.albumsEditor} albumInfo={albumInfo} />
            </ErrorBoundary>
          </KeyboardAvoidance>
        </Panel>
      </PanelsList>
    </Tabs>
  );
}

function NickSwitch() {
  const { pop } = editNavigation.useRouter();
  useEscape(pop); // back to the form, not out of the profile
  return (
    <LoadService service={$SystemAppService} loading={ScreenPlaceholder}>
      {({ NickSwitchAppHost }) => <NickSwitchAppHost onAppClose={pop} />}
    </LoadService>
  );
}
