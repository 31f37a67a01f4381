/*
 * Draws the bar over the lower edge of a photo, with the album title, the photo's place and its
 * description. Whether an editor is passed decides between reading and editing: without one the
 * stored formatted text is previewed, with one a text field takes its place. The field holds no
 * text of its own. It shows the editor's text, sends each change back to it and leaves saving to
 * it, while ending the editing goes through a callback of the parent.
 */
import { useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextArea } from '#ui/controls/inputs/text-area.tsx';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { IconSave } from '#ui/icons/icons.ts';
import { IconPhotoDescription } from '#ui/icons/profile-icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { DescriptionEditor } from './description-editor.ts';
import type { ListedPhoto } from './list-photos.ts';

/**
 * Limits the text field through its maxLength, so it applies while typing. A longer text that is
 * already stored isn't cut by the preview.
 */
const LONGEST_DESCRIPTION = 100;

const texts = defineTexts({
  placeholder: {
    id: 'album.details.edit-description.placeholder',
    de: 'Füge eine Beschreibung hinzu',
    en: 'Add a description',
  },
  save: { id: 'album.details.edit-description.save', de: 'Beschreibung speichern', en: 'Save the description' },
});

interface AlbumPhotoDescriptionBarProps {
  listed: ListedPhoto;
  /** Set while the description of this photo is edited. */
  editor: DescriptionEditor | undefined;
  onLeaveEditing: () => void;
}

/** Shows a photo's album, its place there and its description, over the lower edge of the photo. */
export function AlbumPhotoDescriptionBar({ listed, editor, onLeaveEditing }: AlbumPhotoDescriptionBarProps) {
  const { photo, albumTitle, position } = listed;
  // A photo without a description leaves this empty, and the bar then shows just the album line.
  const description = photo.description && FormattedText.read(photo.description.formattedText);
  // The class name is dropped while editing, so styles bound to it affect the preview and not the
  // text field.
  return (
    <FlexCol
      className={editor ? undefined : 'PhotoDescription'}
      position="absolute"
      insetX={0}
      bottom={0}
      gap="tiny"
      px="base"
      py="minor"
      bg="black-transparent-440"
    >
      <Flex alignItems="center" gap="tiny">
        <IconPhotoDescription active />
        <Text type="tiny" bold numberOfLines={1}>
          {albumTitle}
        </Text>
        {position && (
          <Text type="tiny" bold>
            {position}
          </Text>
        )}
      </Flex>
      {editor ? (
        <AlbumPhotoDescriptionEditor editor={editor} onLeave={onLeaveEditing} />
      ) : (
        description && <FormattedTextPreview text={description} textProps={{ type: 'body2' }} />
      )}
    </FlexCol>
  );
}

/**
 * Has to be an observer, because it reads the editor's text and its unsaved state while they
 * change. The bar around it just checks whether there is an editor, and so can stay a plain
 * component.
 */
const AlbumPhotoDescriptionEditor = namedObserver<{ editor: DescriptionEditor; onLeave: () => void }>(
  'AlbumPhotoDescriptionEditor',
  ({ editor, onLeave }) => {
    const i18n = useService($I18n);
    const field = useRef<HTMLTextAreaElement>(null);
    // Runs once on mounting, which is when the editing starts, as the bar renders this component
    // just while it has an editor. Running it after each change would throw the caret to the end
    // while the member types in the middle of the text.
    useEffect(() => {
      const { current: element } = field;
      element?.focus();
      element?.setSelectionRange(element.value.length, element.value.length); // otherwise the caret is before the text
    }, []);
    // The save button is disabled as long as the text has no unsaved changes. Pressing it calls
    // the editor but not onLeave, so the field stays until the parent stops passing an editor.
    return (
      <Flex gap="small">
        <Flex flex={1} minWidth={0}>
          <TextArea
            innerRef={field}
            value={editor.text}
            onChange={({ value }) => editor.changeText(value)}
            // Escape ends the editing here instead of closing the layer.
            onKeyPress={event => {
              // Other keys return early and keep their normal effect, so typing and shortcuts in
              // the field aren't disturbed.
              if (event.key !== 'Escape') return;
              event.stopPropagation();
              onLeave();
            }}
            maxLength={LONGEST_DESCRIPTION}
            placeholder={i18n.format(texts.placeholder)}
            autoResize
            height={48}
          />
        </Flex>
        <Flex height={48} alignItems="center">
          <IconSave
            size="large"
            active
            disabled={!editor.hasUnsavedChanges}
            ariaLabel={i18n.format(texts.save)}
            onPress={() => editor.save()}
          />
        </Flex>
      </Flex>
    );
  },
);
