import { useLayoutEffect } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { profileEditEvent } from '../entries/profile-edit-event.ts';
import { ChangeProfilePictureButton } from '../photos/edit/change-profile-picture-button.tsx';
import { ProfilePictureMenuButton } from '../photos/edit/profile-picture-menus.tsx';
import { $ProfileNavigationService, profileViewId } from '../service-ids.ts';
import { CircularCloseButton } from '../view/circular-icon-button.tsx';
import type { ProfileAlbumInfo } from '../view/profile-data.ts';
import { useProfileScreen } from '../view/profile-screen.ts';
import { profileTabIndex } from '../view/use-profile-tab.ts';
import { EditProfileScreens } from './edit-profile-screens.tsx';
import { ProfileEditor, type ProfileEditorProps } from './profile-editor.ts';

interface EditProfileLogicProps extends ProfileEditorProps {
  userId: string;
  albumInfo: ProfileAlbumInfo | undefined;
}

/**
 * Holds the editor's model, so that unsaved text survives a change of the layout, and the buttons that leave the
 * editor.
 */
export const EditProfileLogic = createInjectedComponent(
  {
    name: 'EditProfileLogic',
    model: ProfileEditor,
    inject: { screen: $ScreenService, views: $ViewService, navigation: $ProfileNavigationService },
    props: declareProps<EditProfileLogicProps>(),
  },
  function EditProfileLogic({ model: editor, screen, views, navigation, userId, albumInfo }) {
    const { activeTabIndex, setActiveTabIndex } = useProfileScreen();
    useLayoutEffect(() => {
      if (activeTabIndex > profileTabIndex.photos) setActiveTabIndex(profileTabIndex.photos);
    }, [activeTabIndex, setActiveTabIndex]);
    useLayoutEffect(() => {
      if (albumInfo) editor.albumsEditor.keepSelected(albumInfo.albums.flatMap(({ albumPhotos }) => albumPhotos));
    }, [albumInfo, editor]);

    /** Returns a press handler that leaves only if all changes are valid. Otherwise it shows the invalid field. */
    const leaveBy = (go: () => void) => () => {
      if (editor.detailsEditor.canSave()) go();
      else setActiveTabIndex(profileTabIndex.details);
    };
    const goBack = leaveBy(() => navigation.showProfile(userId, undefined, true));
    const close = leaveBy(() => {
      profileEditEvent.track(editor.wasChanged ? 'ClosedAfterChange' : 'ClosedWithoutChange');
      views.closeView(profileViewId);
    });
    return (
      <>
        {!screen.isStackedLayout && <PictureWindow userId={userId} />}
        <FlexCol flex={1} minWidth={0} minHeight={0}>
          <EditProfileScreens userId={userId} editor={editor} albumInfo={albumInfo} goBack={goBack} />
        </FlexCol>
        {!screen.isStackedLayout && <CircularCloseButton onPress={close} />}
      </>
    );
  },
);

/** The transparent part of the editor, through which the profile picture is seen. */
function PictureWindow({ userId }: { userId: string }) {
  return (
    <div className="window">
      <Flex position="absolute" top={0} right={0}>
        <ProfilePictureMenuButton userId={userId} isOnPicture />
      </Flex>
      <ChangeProfilePictureButton />
    </div>
  );
}
