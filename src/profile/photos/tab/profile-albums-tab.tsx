import { use, useCallback, useMemo } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import worldPicture from '#ui/pictures/profile/world.svg';
import { Text } from '#ui/text/text.tsx';
import type { ProfileAlbumInfo, ProfileUser } from '../../view/profile-data.ts';
import { ProfileScrollerContext } from '../../view/profile-screen.ts';
import { AlbumsErrorState } from '../albums-error-state.tsx';
import { PhotoRow } from '../tiles/photo-row.tsx';
import { ProfilePhotoRow } from '../tiles/profile-photo-row.tsx';
import { ThumbnailPhoto } from '../tiles/thumbnail-photo.tsx';
import { useOpenAlbumDetails } from '../use-open-album-details.ts';
import { type AlbumRow, listAlbumRows } from './list-album-rows.ts';

const texts = defineTexts({
  photoCount: {
    id: 'profile.albums.albumPhotoCount',
    de: '{count} {count, plural, one {Foto} other {Fotos}}',
    en: '{count} {count, plural, one {photo} other {photos}}',
  },
  /** Continues a sentence that begins with the nick. */
  empty: {
    id: 'profile.albums.empty',
    de: 'hat noch keine Fotos hochgeladen',
    en: "hasn't uploaded any photos yet",
  },
});

/** Space below the last photos, in px, so that the floating button doesn't cover them. */
const FAB_ROOM = 72;

interface ProfileAlbumsTabProps {
  user: ProfileUser;
  albumInfo: ProfileAlbumInfo | undefined;
}

export function ProfileAlbumsTab({ user, albumInfo }: ProfileAlbumsTabProps) {
  return albumInfo ? <AlbumList user={user} albumInfo={albumInfo} /> : <AlbumsErrorState />;
}

function AlbumList({ user, albumInfo }: ProfileAlbumsTabProps & { albumInfo: ProfileAlbumInfo }) {
  const isOwn = useService($UserService).isCurrentUser(user.id);
  const { bind, width } = useLayout({ debounce: 0 });
  const { albums, albumProfilePhoto } = albumInfo;
  const rows = useMemo(
    () =>
      listAlbumRows(albums, {
        listWidth: width,
        showsProfilePhoto: isOwn || albumProfilePhoto !== null,
        showsEmptyAlbums: isOwn,
      }),
    [albums, albumProfilePhoto, width, isOwn],
  );
  const openPhoto = useOpenAlbumDetails(user.id);
  const logEvent = useLogEvent();
  const drawRow = useCallback(
    ({ item }: { item: AlbumRow }) => {
      const open = (photoId: string) => {
        logEvent(AnalyticsCategory.ProfileProfileview, 'Albumtab_ImageClicked');
        openPhoto(photoId);
      };
      switch (item.type) {
        case 'profilePhoto':
          return <ProfilePhotoRow userId={user.id} photo={albumProfilePhoto} editable={isOwn && !albumProfilePhoto} />;
        case 'header':
          return <Header title={item.title} photoCount={item.photoCount} />;
        case 'row':
          return (
            <PhotoRow>
              {item.photos.map(photo => (
                <ThumbnailPhoto key={photo.id} photo={photo} album={item.album} onPress={() => open(photo.id)} />
              ))}
            </PhotoRow>
          );
        case 'spacer':
          return <div style={{ height: item.height }} />;
      }
    },
    [user.id, albumProfilePhoto, isOwn, openPhoto, logEvent],
  );
  const scrollParent = use(ProfileScrollerContext);
  return (
    <FlexCol {...bind} flex={1} minWidth={0} minHeight={0}>
      {rows.length === 0 && <AlbumsTabEmptyState title={user.nick} />}
      {rows.length > 0 && width > 0 && (
        <VirtualList name="Albums" data={rows} renderItem={drawRow} scrollParent={scrollParent} gapBottom={FAB_ROOM} />
      )}
    </FlexCol>
  );
}

function Header({ title, photoCount }: { title: string; photoCount: number }) {
  const i18n = useService($I18n);
  return (
    <Flex height={44} px="base" py="minor" gap="minor" alignItems="flex-end">
      <Text state="tertiary" bold numberOfLines={1}>
        {title}
      </Text>
      <Flex flexShrink={0}>
        <Text type="tiny" state="tertiary">
          {i18n.format(texts.photoCount, { count: photoCount })}
        </Text>
      </Flex>
    </Flex>
  );
}

function AlbumsTabEmptyState({ title }: { title: string }) {
  const i18n = useService($I18n);
  const isStackedLayout = useIsStackedLayout();
  return (
    <EmptyState
      image={worldPicture}
      imageWidth={94}
      imageHeight={56}
      title={title}
      description={i18n.format(texts.empty)}
      fullHeight={!isStackedLayout}
      py="large"
    />
  );
}
