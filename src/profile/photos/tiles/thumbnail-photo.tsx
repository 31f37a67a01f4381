import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import type { AlbumDetailPhoto } from '../album-info.ts';
import { photoSize } from './chunk-photo-rows.ts';

const texts = defineTexts({
  photo: { id: 'profile.photo', de: 'Foto', en: 'Photo' },
  numbered: { id: 'profile.photo.numbered', de: 'Foto {number} von {count}', en: 'Photo {number} of {count}' },
});

interface ThumbnailPhotoProps extends Pick<BoxProps, 'onSecondaryPress'> {
  photo: Pick<AlbumDetailPhoto, 'id' | 'thumbnailUrl'> & Partial<Pick<AlbumDetailPhoto, 'description'>>;
  /** The photos that are shown together with this one. Screen readers read out its position among them. */
  album?: readonly Pick<AlbumDetailPhoto, 'id'>[];
  size?: number;
  onPress: () => void;
}

export function ThumbnailPhoto({ photo, album, size = photoSize, onPress, ...props }: ThumbnailPhotoProps) {
  const i18n = useService($I18n);
  const name = album
    ? i18n.format(texts.numbered, { number: album.findIndex(({ id }) => id === photo.id) + 1, count: album.length })
    : i18n.format(texts.photo);
  const description = photo.description?.rawText;
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      {...props}
      ariaLabel={description ? `${name}: ${description}` : name}
      size={size}
      flexShrink={0}
      bg="skeleton"
      borderRadius="small"
      overflow="hidden"
    >
      <Image src={photo.thumbnailUrl} size="full" style={{ objectPosition: 'top center' }} />
    </Flex>
  );
}
