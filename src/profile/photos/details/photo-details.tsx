/*
 * Puts the carousel, the comments and the editing of a description together in one view. The
 * selection comes from the parent, while the comments, the state of the sheet and the description
 * editor are held here and handed down to both layouts. Editing and the sheet exclude each other
 * on phones: the sheet hides the descriptions, so it is closed before the editor starts. The
 * carousel and the corner button leave the editing through the same function, so changed text
 * isn't dropped without a question.
 */
import { type ReactNode, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconBack, IconCloseCircular } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { usePressOutside } from '#ui/overlays/press-outside.ts';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { CircularIconButton } from '../../view/circular-icon-button.tsx';
import type { ProfileUser } from '../../view/profile-data.ts';
import type { UpdateAlbumInfo } from '../../view/profile-screen.ts';
import { PhotoCommentComposer } from '../comments/photo-comment-composer.tsx';
import { PhotoCommentsBottomSheet } from '../comments/photo-comments-bottom-sheet.tsx';
import { PhotoCommentsList } from '../comments/photo-comments-list.tsx';
import { usePhotoComments } from '../comments/use-photo-comments.ts';
import { AlbumPhotoCarousel } from './album-photo-carousel.tsx';
import { AlbumPhotoCommentsButton } from './album-photo-comments-button.tsx';
import { OpenAlbumDetailsContextMenu } from './album-photo-context-menu.tsx';
import { DescriptionEditor } from './description-editor.ts';
import type { ListedPhoto } from './list-photos.ts';
import { useConfirmLeaveDescriptionEditing } from './use-confirm-leave-description-editing.tsx';
import './photo-details.css';

export interface PhotoDetailsProps {
  photos: readonly ListedPhoto[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  /** The member whose photos they are. Undefined until they are loaded. */
  owner: ProfileUser | undefined;
  updateAlbums: UpdateAlbumInfo;
  refetchAlbums: () => void;
  onClose: () => void;
}

const texts = defineTexts({
  name: { id: 'album.details.name', de: 'Foto von {nick}', en: 'Photo by {nick}' },
});

/** Leaves out the other parts of the dark theme, so that the member's text size stays. */
const darkColors = { colors: darkTheme.colors };

/** Shows one photo in full size with its comments: beside it on wide windows, in a sheet below it on phones. */
export const PhotoDetails = createInjectedComponent(
  {
    name: 'PhotoDetails',
    model: DescriptionEditor,
    inject: { i18n: $I18n, screen: $ScreenService },
    props: declareProps<PhotoDetailsProps>(),
  },
  function PhotoDetails({ model: editor, i18n, screen, ...props }) {
    const { photos, selectedIndex, owner, updateAlbums, refetchAlbums, onClose } = props;
    // The index must point at an entry of the list. With an empty list or an index of -1 there is
    // nothing to destructure, and rendering throws. A missing position marks the profile picture,
    // which the context menu is told below.
    const { photo, position } = photos[selectedIndex]!;
    const { isStackedLayout } = screen;
    // Loaded here and not in the list or the sheet, because the composer sends through the same
    // state and the button on phones shows its count while no list is mounted.
    const comments = usePhotoComments(photo.id);
    // Undefined as long as the owner is loading, so the composer and the sheet get three possible
    // values and not just yes or no.
    const canComment = owner?.canReceivePhotoComments;
    const name = owner && i18n.format(texts.name, { nick: owner.nick });
    const leaveDescription = useConfirmLeaveDescriptionEditing(editor);
    // "extended" is the state at the start, where the sheet is there at once. "opened" comes from
    // a press on the comments button and makes the sheet slide in. Both count as shown.
    const [sheet, setSheet] = useState<'extended' | 'closed' | 'opened'>('extended');
    // On wide windows the sheet's state is kept but has no effect, so the descriptions stay
    // visible there whatever it says.
    const isSheetShown = isStackedLayout && sheet !== 'closed';

    // The sheet stays closed when the editing ends. On phones the comments button then takes its
    // place.
    const startEditing = () => {
      setSheet('closed');
      editor.startEditing(photo);
    };
    // Shared by both layouts. Only the colors are dark here, and the comments beside the picture
    // keep the theme of the surroundings.
    const picture = (
      <ThemeScope theme={darkTheme} overrideVariables={darkColors} styles={{ flex: 1, minWidth: 0, minHeight: 0 }}>
        <Flex className="content-is-dark transition-view-target" position="relative" size="full" bg="black">
          <AlbumPhotoCarousel
            {...props}
            editor={editor}
            onLeaveEditing={leaveDescription}
            keyboardNavigation={!isStackedLayout}
            hideDescriptions={isSheetShown}
          />
          {!editor.isEditing && (
            <OpenAlbumDetailsContextMenu
              photo={photo}
              isProfilePicture={position === undefined}
              nick={owner?.nick}
              startEditing={startEditing}
              updateAlbums={updateAlbums}
              refetchAlbums={refetchAlbums}
            />
          )}
          <AlbumDetailsCornerButton editor={editor} onBack={leaveDescription} onClose={onClose} />
        </Flex>
      </ThemeScope>
    );

    // The picture has another parent in each layout, so React mounts it anew when the window
    // changes between them. The comments and the state of the sheet are held above this branch and
    // survive.
    if (!isStackedLayout) {
      return (
        <PhotoDialog name={name} onClose={onClose}>
          {picture}
          <FlexCol width={324} flexShrink={0}>
            <Flex position="relative" flex={1} minHeight={0}>
              <PhotoCommentsList photo={photo} state={comments} />
            </Flex>
            <PhotoCommentComposer photoId={photo.id} canComment={canComment} onSend={comments.send} />
          </FlexCol>
        </PhotoDialog>
      );
    }
    // Below the picture there is either the sheet, the comments button or, while a description is
    // edited, neither of them.
    return (
      <section className={`PhotoScreen ${isSheetShown ? 'withSheet' : ''}`} aria-label={name}>
        {picture}
        {isSheetShown && (
          <PhotoCommentsBottomSheet
            photo={photo}
            state={comments}
            canComment={canComment}
            slidesIn={sheet === 'opened'}
            onClosed={() => setSheet('closed')}
          />
        )}
        {!isSheetShown && !editor.isEditing && (
          <AlbumPhotoCommentsButton count={comments.comments?.length} onPress={() => setSheet('opened')} />
        )}
      </section>
    );
  },
);

/** A dialog over the other views of a wide window. A press beside it closes it. */
function PhotoDialog({ name, onClose, children }: { name?: string; onClose: () => void; children: ReactNode }) {
  // The outer box fills the whole area and takes the presses beside the dialog. The inner one
  // stops its own presses from bubbling up, as otherwise a press on the photo or on a comment
  // would reach the outer box too.
  return (
    <Flex flex={1} minHeight={0} p="xxlarge" {...usePressOutside(onClose)}>
      <Flex
        ariaRole="region"
        ariaLabel={name}
        position="relative"
        flex={1}
        minWidth={0}
        overflow="hidden"
        bg="dialogBoxBg"
        borderRadius="base"
        shadow="Shadow2"
        onPress={event => event.stopPropagation()}
      >
        {children}
      </Flex>
    </Flex>
  );
}

interface AlbumDetailsCornerButtonProps {
  editor: DescriptionEditor;
  onBack: () => void;
  onClose: () => void;
}

/** Ends the editing of a description, or closes the photos. */
function AlbumDetailsCornerButton({ editor, onBack, onClose }: AlbumDetailsCornerButtonProps) {
  // Both labels are fetched on every render, though one is shown. Hooks must run in the same order
  // each time, so they can't move into the branches below.
  const [backLabel, closeLabel] = [useAriaLabel('back'), useAriaLabel('close')];
  return (
    <Flex position="absolute" top={4} left={4} zIndex={ZIndexLayer.OVERCONTENT}>
      {editor.isEditing ? (
        <CircularIconButton InnerIcon={IconBack} label={backLabel} onPress={onBack} />
      ) : (
        <CircularIconButton InnerIcon={IconCloseCircular} label={closeLabel} onPress={onClose} />
      )}
    </Flex>
  );
}
