/*
 * Connects a tile with a plus icon to the uploader that adds photos to an album. The tile itself
 * keeps no state.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { IconPlus } from '#ui/icons/icons.ts';
import { photoTexts } from '../photo-texts.ts';
import { PhotoButtonTile } from '../tiles/photo-button-tile.tsx';
import { AlbumPhotoUploader } from './album-photo-uploader.ts';

/** Shown at the end of an album. Lets the member add photos to it. */
export const AddPhotoTile = createInjectedComponent(
  {
    name: 'AddPhotoTile',
    model: AlbumPhotoUploader,
    inject: { i18n: $I18n },
    props: declareProps<{ albumId: string }>(),
  },
  function AddPhotoTile({ model, i18n, albumId }) {
    // The album is named with each press and not when the uploader is made, so a changed album id
    // takes effect with the next render.
    return (
      <PhotoButtonTile
        icon={IconPlus}
        text={i18n.format(photoTexts.addPhoto)}
        onPress={() => model.addPhotos(albumId)}
      />
    );
  },
);
