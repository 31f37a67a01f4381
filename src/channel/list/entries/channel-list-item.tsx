import { useRef } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { IconChevronDown } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Image } from '#ui/media/image.tsx';
import { Text } from '#ui/text/text.tsx';
import { colorToRgba } from '#ui/theme/color.ts';
import { Rotate } from '#ui/transitions/transitions.tsx';
import { ActiveChannelDot } from './active-channel-dot.tsx';
import type { EntrySize } from './channel-list-row.ts';
import type { ListedChannel, ListedChannelGroup } from './channel-records.ts';
import { ChannelThumbnail } from './channel-thumbnail.tsx';
import { entryTexts } from './entry-texts.ts';
import { PreviewMembersRow } from './preview-members-row.tsx';

interface ChannelListItemProps {
  readonly channel: Pick<ListedChannel, 'id' | 'name' | 'previewMembers'>;
  readonly info: ListedChannelGroup['info'];
  readonly userCount: number;
  readonly size: EntrySize;
  readonly isLast: boolean;
  readonly subline?: string;
  readonly isJoining: boolean;
  readonly onPress: () => void;
  /** True for a room, which is shown below its channel. */
  readonly isRoom?: boolean;
  readonly isExpanded?: boolean;
  readonly onToggle?: () => void;
}

/** A channel or room in its own colours. A press joins it. */
export const ChannelListItem = createInjectedComponent(
  { name: 'ChannelListItem', inject: { i18n: $I18n }, props: declareProps<ChannelListItemProps>() },
  function ChannelListItem({ i18n, channel, info, userCount, size, isLast, subline, onPress, ...props }) {
    const { isJoining, isRoom, isExpanded = false, onToggle } = props;
    const card = useRef<HTMLDivElement>(null);
    const { name, previewMembers } = channel;
    return (
      <div className={`ChannelListItem ${size}${isLast ? ' last' : ''}${isRoom ? ' room' : ''}`}>
        <Flex innerRef={card} className="ChannelCard" bg={colorToRgba(info.backgroundColor)}>
          {info.previewImageInfo?.urlBlurred && (
            <Image src={info.previewImageInfo.urlBlurred} className="backdrop" loading="lazy" />
          )}
          <Ripple containerRef={card} mode="pointer" />
          <Flex
            {...getPressableProps({ pointerCallback: onPress })}
            className="enter Mur-Pressable"
            ariaLabel={`${name}, ${userCount} ${i18n.format(entryTexts.online)}`}
            aria-busy={isJoining}
          >
            <ChannelThumbnail
              size={size === 'condensed' ? 'default' : 'large'}
              info={info}
              userCount={userCount}
              isJoining={isJoining}
            />
            <div className="facts">
              <Flex alignItems="center" gap="small">
                <Text type="subtitle" bold numberOfLines={1}>
                  {name}
                </Text>
                <ActiveChannelDot id={channel.id} isRoom={isRoom} />
              </Flex>
              {size === 'default' && subline && (
                <Text type="body2" state="secondary" numberOfLines={1}>
                  {subline}
                </Text>
              )}
              {previewMembers && <PreviewMembersRow members={previewMembers} />}
            </div>
          </Flex>
          {onToggle && (
            <Flex
              {...getPressableProps({ pointerCallback: onToggle })}
              className="expander"
              ariaLabel={i18n.format(entryTexts.expand)}
              aria-expanded={isExpanded}
            >
              <Rotate rotated={isExpanded} to={180}>
                <IconChevronDown size="large" />
              </Rotate>
            </Flex>
          )}
        </Flex>
      </div>
    );
  },
);
