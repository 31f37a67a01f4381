import { $UserService } from '#connection/service-ids.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconMoreHorizontal, IconPlus } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { $ProfileNavigationService } from '../../service-ids.ts';
import type { ProfileAlbumInfo } from '../../view/profile-data.ts';
import { useProfileScreen } from '../../view/profile-screen.ts';
import { profileTabIndex } from '../../view/use-profile-tab.ts';
import { photoTexts } from '../photo-texts.ts';
import { useOpenAlbumDetails } from '../use-open-album-details.ts';
import { countTilesPerRow } from './chunk-photo-rows.ts';
import { PhotoButtonTile } from './photo-button-tile.tsx';
import { ThumbnailPhoto } from './thumbnail-photo.tsx';

const texts = defineTexts({ all: { id: 'profile.details.albumoverview.overflow', de: 'Alle', en: 'All' } });

/** Smaller than in the albums, in px. */
const size = 80;
const spacing = 5;

interface AlbumPhotoBarProps {
  userId: string;
  /** Undefined until they are loaded. Their space is reserved. */
  photos: ProfileAlbumInfo['albumPhotos'] | undefined;
}

/** Shows the newest photos in one row at the top of the details. */
export function AlbumPhotoBar({ userId, photos }: AlbumPhotoBarProps) {
  const isOwn = useService($UserService).isCurrentUser(userId);
  const { setActiveTabIndex } = useProfileScreen();
  const logEvent = useLogEvent();
  const openPhoto = useOpenAlbumDetails(userId);
  const { bind, width } = useLayout({ debounce: 0 });
  if (photos?.length === 0 && !isOwn) return null;

  const room = countTilesPerRow({ width, size, spacing });
  const isTooLong = photos !== undefined && photos.length > room;
  const open = (photoId: string) => {
    logEvent(AnalyticsCategory.ProfileProfileview, 'Images_Clicked');
    openPhoto(photoId);
  };
  return (
    <Flex px="minor" pt="minor">
      <Flex {...bind} flex={1} minWidth={0} height={size} gap={spacing}>
        {photos?.slice(0, isTooLong ? Math.max(0, room - 1) : room).map(photo => (
          <ThumbnailPhoto key={photo.id} photo={photo} album={photos} size={size} onPress={() => open(photo.id)} />
        ))}
        {isTooLong && width > 0 && <AllPhotosTile onPress={() => setActiveTabIndex(profileTabIndex.photos)} />}
        {photos?.length === 0 && <AddFirstPhotoTile />}
      </Flex>
    </Flex>
  );
}

function AllPhotosTile({ onPress }: { onPress: () => void }) {
  const i18n = useService($I18n);
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: onPress })}
      size={size}
      placeItems="center"
      gap="tiny"
      bg="contentLightBg"
      borderRadius="small"
      borderWidth="base"
      borderStyle="solid"
      borderColor="hairlineAtom"
    >
      <IconMoreHorizontal />
      <Text type="tiny" state="tertiary" bold>
        {i18n.format(texts.all)}
      </Text>
    </FlexCol>
  );
}

/** Opens the albums in the editor. */
function AddFirstPhotoTile() {
  const i18n = useService($I18n);
  const { setActiveTabIndex } = useProfileScreen();
  const navigation = useService($ProfileNavigationService);
  const edit = () => {
    setActiveTabIndex(profileTabIndex.photos);
    navigation.showEditProfile();
  };
  return <PhotoButtonTile icon={IconPlus} text={i18n.format(photoTexts.addPhoto)} size={size} onPress={edit} />;
}
