import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { useLongPress } from '#ui/overlays/long-press.ts';
import type { AlbumTitlesEditor } from '../../edit/album-titles-editor.ts';
import type { Album, AlbumDetailPhoto } from '../album-info.ts';
import { ThumbnailPhoto } from '../tiles/thumbnail-photo.tsx';

const texts = defineTexts({
  select: { id: 'profile.edit.select-photo', de: 'Foto auswählen', en: 'Select the photo' },
});

interface SelectablePhotoProps {
  photo: AlbumDetailPhoto;
  album: Album;
  editor: AlbumTitlesEditor;
  onOpen: (photoId: string) => void;
}

/**
 * A photo that can be selected by the circle in its corner, a right click or a long press. The circle appears on hover.
 * Once a photo is selected, a press on any other selects it, too.
 */
export const SelectablePhoto = namedObserver<SelectablePhotoProps>(
  'SelectablePhoto',
  ({ photo, album, editor, onOpen }) => {
    const logEvent = useLogEvent();
    const { selectedPhotoIds } = editor;
    const isSelecting = selectedPhotoIds.size > 0;
    const isSelected = selectedPhotoIds.has(photo.id);
    const toggle = () => {
      if (!isSelected) logEvent(AnalyticsCategory.ProfileOwnProfileview, 'AlbumEdit_SelectImage');
      editor.toggleSelection(photo.id);
    };
    const { hovered, bind: bindHover } = useHover();
    const press = () => {
      if (isSelecting) toggle();
      else onOpen(photo.id);
    };
    return (
      <Flex {...bindHover} position="relative">
        <div {...useLongPress(toggle)}>
          <ThumbnailPhoto
            photo={photo}
            album={album.albumPhotos}
            onPress={press}
            onSecondaryPress={event => {
              event.preventDefault();
              toggle();
            }}
          />
        </div>
        {(isSelecting || hovered) && <SelectionCheckbox value={isSelected} onChange={toggle} />}
      </Flex>
    );
  },
);

function SelectionCheckbox(props: { value: boolean; onChange: () => void }) {
  const i18n = useService($I18n);
  return (
    <Flex position="absolute" top={0} right={0}>
      <Checkbox {...props} label={i18n.format(texts.select)} labelStyle="never" size="large" circular />
    </Flex>
  );
}
