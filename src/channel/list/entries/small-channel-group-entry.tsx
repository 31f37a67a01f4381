/*
 * Renders one pressable line with the thumbnail, name and friends of a channel group, and joins
 * the group when it is pressed. The press goes to joinChannelGroup, which sets joiningId, and the
 * thumbnail shows a spinner for as long as that id matches this group.
 */
import { useRef } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ActiveChannelDot } from './active-channel-dot.tsx';
import type { SmallChannelGroupRow } from './channel-list-row.ts';
import { ChannelThumbnail } from './channel-thumbnail.tsx';
import { PreviewMembersRow } from './preview-members-row.tsx';
import { useChannelJoinActions } from './use-channel-join-actions.ts';

interface SmallChannelGroupEntryProps extends Pick<SmallChannelGroupRow, 'channelGroup' | 'userCount'> {
  trackingContentType: string;
  /**
   * Both flags only add class names. splitChannelGroups sets them by position, so a single small
   * channel gets both.
   */
  isFirst: boolean;
  isLast: boolean;
}

/** A quiet channel, shown as a single line. */
export function SmallChannelGroupEntry(props: SmallChannelGroupEntryProps) {
  const { channelGroup, userCount, trackingContentType, isFirst, isLast } = props;
  // Shared by the pressable box and the ripple, which takes the element as its container.
  const row = useRef<HTMLDivElement>(null);
  const { joiningId, joinChannelGroup } = useChannelJoinActions(trackingContentType);
  const { id, name, info, previewMembers } = channelGroup;
  // Friends decide whether pictures appear: without them the row is left out, even if the
  // watchlist has members. The comparison is also false if previewMembers or friends is missing.
  return (
    <div className={`SmallChannelGroup${isFirst ? ' first' : ''}${isLast ? ' last' : ''}`}>
      <Flex
        {...getPressableProps({ pointerCallback: () => joinChannelGroup(channelGroup) })}
        innerRef={row}
        className="Mur-Pressable"
        position="relative"
        alignItems="center"
        height={40}
        px="tiny"
        gap="small"
      >
        <Ripple containerRef={row} mode="pointer" />
        <ChannelThumbnail size="small" info={info} userCount={userCount} isJoining={joiningId === id} />
        <Text numberOfLines={1}>{name}</Text>
        <ActiveChannelDot id={id} />
        <Spacer size="auto" />
        {previewMembers?.friends?.length > 0 && <PreviewMembersRow members={{ ...previewMembers, others: [] }} />}
      </Flex>
    </div>
  );
}
