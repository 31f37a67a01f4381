import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { photoSize } from './chunk-photo-rows.ts';

const texts = defineTexts({ photo: { id: 'profile.photo', de: 'Foto', en: 'Photo' } });

interface ThumbnailPhotoProps extends Pick<BoxProps, 'onSecondaryPress'> {
  url: string;
  size?: number;
  onPress: () => void;
}

export function ThumbnailPhoto({ url, size = photoSize, onPress, ...props }: ThumbnailPhotoProps) {
  const i18n = useService($I18n);
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      {...props}
      ariaLabel={i18n.format(texts.photo)}
      size={size}
      flexShrink={0}
      bg="skeleton"
      borderRadius="small"
      overflow="hidden"
    >
      <Image src={url} size="full" style={{ objectPosition: 'top center' }} />
    </Flex>
  );
}
