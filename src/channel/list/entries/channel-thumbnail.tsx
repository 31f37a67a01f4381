/*
 * Draws a channel's preview image over its background colour, with the member count on top. While
 * the channel is being joined, a spinner takes the place of the count. The small size uses smaller
 * text and leaves out the online label.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import type { ListedChannelGroup } from './channel-records.ts';
import { entryTexts } from './entry-texts.ts';

interface ChannelThumbnailProps {
  size: 'small' | 'default' | 'large';
  info: ListedChannelGroup['info'];
  userCount: number;
  /** Shows that the channel is being joined. */
  isJoining?: boolean;
}

/** The channel's picture with the number of members in it. */
export function ChannelThumbnail({ size, info, userCount, isJoining }: ChannelThumbnailProps) {
  const i18n = useService($I18n);
  // Only 'small' changes what is rendered. 'default' and 'large' produce the same elements and
  // differ just in the class name on the root.
  const isSmall = size === 'small';
  // Stays undefined if there is no preview image. The background colour then fills the thumbnail
  // alone.
  const url = info.previewImageInfo?.url;
  return (
    <div
      className={`ChannelThumbnail content-is-dark ${size}${info.isSpecialPreviewImage ? ' special' : ''}`}
      style={{ background: colorToRgba(info.backgroundColor) }}
    >
      {url && <Image src={url} size="full" loading="lazy" />}
      <div className="count">
        {isJoining ? (
          <ActivityIndicator size={isSmall ? 'tiny' : 'small'} />
        ) : (
          <>
            <Text type={isSmall ? 'body2' : 'title'} bold color="white">
              {userCount}
            </Text>
            {!isSmall && (
              <Text type="tiny" bold color="white" className="online">
                {i18n.format(entryTexts.online).toUpperCase()}
              </Text>
            )}
          </>
        )}
      </div>
    </div>
  );
}
