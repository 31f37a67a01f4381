import { Flex } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import placeholder from '#ui/pictures/channel/placeholder.svg';
import { type ColorRecord, colorToRgba } from '#ui/theme/color.ts';
import { resolveChannelPictureUrl } from './channel-picture-url.ts';

interface ChannelPreviewTileProps {
  previewPicUrl: string | null | undefined;
  /** The colour behind the placeholder. */
  backgroundColor: ColorRecord | null | undefined;
  /** Length of the sides, in px. */
  size: number;
}

export function ChannelPreviewTile({ previewPicUrl, backgroundColor, size }: ChannelPreviewTileProps) {
  const url = resolveChannelPictureUrl(previewPicUrl, true);
  return (
    <Flex
      size={size}
      flexShrink={0}
      placeItems="center"
      borderRadius="small"
      overflow="hidden"
      style={{ background: url ? undefined : colorToRgba(backgroundColor) }}
    >
      {url ? (
        <Image src={url} size="full" />
      ) : (
        <Image src={placeholder} size={size * 0.75} resizeMode="contain" style={{ opacity: 0.66 }} />
      )}
    </Flex>
  );
}
