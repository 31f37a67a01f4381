import { useCallback, useMemo } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import { Image } from '#ui/media/image.tsx';
import type { AlbumTitlesEditor } from '../../edit/album-titles-editor.ts';
import { $AlbumPhotoUploadService } from '../../service-ids.ts';
import type { ProfileAlbumInfo } from '../../view/profile-data.ts';
import { AlbumsErrorState } from '../albums-error-state.tsx';
import { photoSize } from '../tiles/chunk-photo-rows.ts';
import { PhotoRow } from '../tiles/photo-row.tsx';
import { ProfilePhotoRow } from '../tiles/profile-photo-row.tsx';
import { useOpenAlbumDetails } from '../use-open-album-details.ts';
import { AddAlbumRow } from './add-album-row.tsx';
import { AddPhotoTile } from './add-photo-tile.tsx';
import { AlbumHeader } from './album-header.tsx';
import { type EditAlbumItem, type EditTile, listEditAlbumItems } from './edit-album-items.ts';
import { SelectablePhoto } from './selectable-photo.tsx';
import { useAlbumOrder } from './use-album-order.ts';
import { useStayWithAlbum } from './use-stay-with-album.ts';

interface EditAlbumsProps {
  userId: string;
  editor: AlbumTitlesEditor;
  albumInfo: ProfileAlbumInfo | undefined;
}

export function EditAlbums({ albumInfo, ...props }: EditAlbumsProps) {
  return albumInfo ? <AlbumList {...props} albumInfo={albumInfo} /> : <AlbumsErrorState />;
}

/** The profile picture and all albums, with buttons to edit them. */
const AlbumList = namedObserver<EditAlbumsProps & { albumInfo: ProfileAlbumInfo }>('AlbumList', props => {
  const { userId, editor, albumInfo } = props;
  const { uploadingPhotos } = useService($AlbumPhotoUploadService);
  const { bind, width } = useLayout({ debounce: 0 });
  const { ordered, moveAlbum } = useAlbumOrder(albumInfo.albums);
  const openPhoto = useOpenAlbumDetails(userId);
  const { albumProfilePhoto } = albumInfo;

  const items = useMemo(() => listEditAlbumItems(ordered, uploadingPhotos, width), [ordered, uploadingPhotos, width]);
  const stayWithAlbum = useStayWithAlbum(ordered, items);
  const move = useStableCallback((albumId: string, steps: 1 | -1) => {
    stayWithAlbum(albumId);
    moveAlbum(albumId, steps);
  });
  const drawTile = useCallback(
    (tile: EditTile) => {
      if ('photo' in tile) return <SelectablePhoto key={tile.photo.id} {...tile} editor={editor} onOpen={openPhoto} />;
      if ('uploading' in tile)
        return <UploadingPhoto key={tile.uploading.previewUrl} url={tile.uploading.previewUrl} />;
      return <AddPhotoTile key="add" albumId={tile.addTo} />;
    },
    [editor, openPhoto],
  );
  const drawItem = useCallback(
    ({ item }: { item: EditAlbumItem }) => {
      switch (item.type) {
        case 'profilePhoto':
          return <ProfilePhotoRow userId={userId} photo={albumProfilePhoto} editable />;
        case 'newAlbum':
          return <AddAlbumRow position={item.position} height={item.height} />;
        case 'header':
          return (
            <AlbumHeader
              album={item.album}
              isFirst={item.isFirst}
              isLast={item.isLast}
              editor={editor}
              moveAlbum={move}
            />
          );
        case 'row':
          return <PhotoRow>{item.tiles.map(drawTile)}</PhotoRow>;
        case 'spacer':
          return <div style={{ height: item.height }} />;
      }
    },
    [userId, albumProfilePhoto, editor, move, drawTile],
  );
  return (
    <FlexCol {...bind} flex={1} minWidth={0} minHeight={0}>
      {width > 0 && (
        <VirtualList
          name="Albums in the editor"
          isForm
          data={items}
          renderItem={drawItem}
          gapTop="base"
          gapBottom="base"
        />
      )}
    </FlexCol>
  );
});

/** A faded preview of a photo that is being uploaded. */
function UploadingPhoto({ url }: { url: string }) {
  return (
    <Flex size={photoSize} flexShrink={0} opacity={0.44} borderRadius="small" overflow="hidden">
      <Image src={url} size="full" />
    </Flex>
  );
}
