import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $I18n } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { NavIcon } from '#ui/router/nav-icon.tsx';
import { TitleBar } from '#ui/router/title-bar.tsx';
import { DeleteSelectedPhotosButton } from '../photos/edit/delete-selected-photos-button.tsx';
import { ProfilePictureMenuButton } from '../photos/edit/profile-picture-menus.tsx';
import type { AlbumTitlesEditor } from './album-titles-editor.ts';

export const editTitleTexts = defineTexts({
  title: { id: 'EDIT_PROFILE_TITLE_BAR', de: 'Profil bearbeiten', en: 'Edit profile' },
  selection: {
    id: 'profile.edit.titlebar.photo-selection',
    de: '{count} {count, plural, one {Bild} other {Bilder}} ausgewählt',
    en: '{count} {count, plural, one {photo} other {photos}} selected',
  },
});

interface EditProfileTitleBarProps {
  userId: string;
  editor: AlbumTitlesEditor;
  goBack: () => void;
}

/** Offers to delete the chosen photos, if there are any. On a phone it also holds the menu of the profile picture. */
export const EditProfileTitleBar = namedObserver<EditProfileTitleBarProps>(
  'EditProfileTitleBar',
  ({ userId, editor, goBack }) => {
    const i18n = useService($I18n);
    const isStackedLayout = useIsStackedLayout();
    const closeLabel = useAriaLabel('close');
    const count = editor.selectedPhotoIds.size;
    if (count > 0) {
      return (
        <TitleBar
          editMode
          title={i18n.format(editTitleTexts.selection, { count })}
          navIcon={<IconCloseCircular size="large" ariaLabel={closeLabel} onPress={() => editor.clearSelection()} />}
          iconList={[<DeleteSelectedPhotosButton key="delete" editor={editor} />]}
        />
      );
    }
    return (
      <TitleBar
        title={i18n.format(editTitleTexts.title)}
        navIcon={<NavIcon navIconStyle="back" onPress={goBack} />}
        iconList={isStackedLayout ? [<ProfilePictureMenuButton key="picture" userId={userId} />] : []}
      />
    );
  },
);
