/*
 * Shows the row above the photos of an album while the profile is edited: buttons that move the
 * album, a field for its title and a context menu. The row changes nothing itself. Moves are
 * passed to the parent, and the title is read from and written to the shared editor, which the
 * context menu gets too.
 */
import type { ComponentType } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextField } from '#ui/controls/inputs/text-field.tsx';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconChevronDown, IconChevronUp } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import type { AlbumTitlesEditor } from '../../edit/album-titles-editor.ts';
import { useRevealOnFocus } from '../../edit/details/use-reveal-on-focus.ts';
import type { Album } from '../album-info.ts';
import { OpenEditAlbumContextMenu } from './open-edit-album-context-menu.tsx';
import { albumHeaderId } from './use-stay-with-album.ts';

const texts = defineTexts({
  title: { id: 'profile.edit.album-title', de: 'Titel des Albums', en: 'Title of the album' },
  up: { id: 'profile.edit.move-album-up', de: 'Album nach oben', en: 'Move the album up' },
  down: { id: 'profile.edit.move-album-down', de: 'Album nach unten', en: 'Move the album down' },
});

interface AlbumHeaderProps {
  album: Album;
  /**
   * If this and the next flag are both set, as for a single album, both buttons are disabled.
   */
  isFirst: boolean;
  isLast: boolean;
  editor: AlbumTitlesEditor;
  /**
   * The upper button passes -1 and the lower one 1.
   */
  moveAlbum: (albumId: string, steps: 1 | -1) => void;
}

export const AlbumHeader = namedObserver<AlbumHeaderProps>('AlbumHeader', props => {
  // The title is read from the editor during rendering and not kept in state here. That is why the
  // component is an observer: changes in the editor have to reach the field without new props.
  const { album, isFirst, isLast, editor, moveAlbum } = props;
  const i18n = useService($I18n);
  // The two parts belong together but go to different elements: the ref to the whole row, the
  // handler to the title field.
  const { innerRef, onFocus } = useRevealOnFocus('center');
  // The id comes from the same helper module as the code that stays with an album, so it must not
  // be written by hand here.
  return (
    <Flex id={albumHeaderId(album.id)} innerRef={innerRef} height={68} px="base" gap="small" alignItems="center">
      <FlexCol borderWidth="base" borderStyle="solid" borderColor="inputFieldBorder" borderRadius="tiny">
        <MoveButton icon={IconChevronUp} label={texts.up} disabled={isFirst} onPress={() => moveAlbum(album.id, -1)} />
        <LineDivider />
        <MoveButton
          icon={IconChevronDown}
          label={texts.down}
          disabled={isLast}
          onPress={() => moveAlbum(album.id, 1)}
        />
      </FlexCol>
      <Flex flex={1} minWidth={0}>
        <TextField
          size="condensed"
          label={i18n.format(texts.title)}
          labelStyle="never"
          value={editor.getTitle(album)}
          onChange={({ value }) => editor.changeTitle(album.id, value)}
          onFocus={onFocus}
        />
      </Flex>
      <OpenEditAlbumContextMenu albumId={album.id} editor={editor} />
    </Flex>
  );
});

interface MoveButtonProps {
  icon: ComponentType<IconProps>;
  label: MessageDescriptor;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The icon is renamed because JSX takes a tag in lower case for an HTML element, not for a
 * component.
 */
function MoveButton({ icon: Icon, label, disabled, onPress }: MoveButtonProps) {
  const i18n = useService($I18n);
  // The flag is needed twice: once for the press handling and once for the look of the icon.
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress, disabled })}
      ariaLabel={i18n.format(label)}
      width={32}
      height={26}
      placeItems="center"
    >
      <Icon disabled={disabled} />
    </Flex>
  );
}
