/*
 * Renders a game channel as a pressable card: a header picture with an optional glow over it, and
 * a footer with the description and game icons, all in front of a blurred version of the picture.
 * Certain animated pictures are swapped for bundled SVGs before use. The caller sets the sizes,
 * and a press joins the group through useChannelJoinActions.
 */
import { useRef } from 'react';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { BlurredBackground } from '#ui/media/blurred-background.tsx';
import { Image } from '#ui/media/image.tsx';
import gralmoorPicture from '#ui/pictures/channel/header-gralmoor.svg';
import quorvanPicture from '#ui/pictures/channel/header-quorvan.svg';
import trovaniaPicture from '#ui/pictures/channel/header-trovania.svg';
import { Text } from '#ui/text/text.tsx';
import { useChannelJoinActions } from '../entries/use-channel-join-actions.ts';
import { GameIconStrip } from './game-icon-strip.tsx';
import type { TopGameChannel } from './top-game-channel.ts';

/** Pictures that replace those of the service, which are large animations. */
const ownPictures: readonly (readonly [file: string, picture: string])[] = [
  ['channelauswahl_gralmoor.gif', gralmoorPicture],
  ['channelauswahl_quorvan.gif', quorvanPicture],
  ['channelauswahl_trovania.gif', trovaniaPicture],
];

/**
 * Looks for the file name anywhere in the url, so what stands before or after it does not matter.
 * A url without a match is returned unchanged.
 */
const findPicture = (url: string) => ownPictures.find(([file]) => url.includes(file))?.[1] ?? url;

/** In px. */
const padding = 16;

interface GameChannelCardProps {
  channel: TopGameChannel;
  /**
   * This width and footerHeight come from buildHighlightRows, whose row height relies on the card
   * following them.
   */
  itemWidth: number;
  footerHeight: number;
  trackingContentType: string;
}

export function GameChannelCard({ channel, itemWidth, footerHeight, trackingContentType }: GameChannelCardProps) {
  const { group, longDescription, headerImage, glowOverlay, games, gameCount } = channel;
  const card = useRef<HTMLDivElement>(null);
  const { joiningId, joinChannelGroup } = useChannelJoinActions(trackingContentType);
  const picture = findPicture(headerImage);
  // buildHighlightRows uses the same 7 / 16 formula for the row height, so both must change
  // together. A card 326 px wide gets a header of 142.625 px.
  const pictureHeight = (itemWidth * 7) / 16;
  // The icon strip gets the width left between the paddings, 326 - 2 * 16 = 294 px for a card of
  // 326 px, and is omitted if the channel has no games.
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: () => joinChannelGroup(group) })}
      innerRef={card}
      className="GameChannelCard content-is-dark Mur-Pressable"
      ariaLabel={group.name}
      aria-busy={joiningId === group.id}
      width={itemWidth}
    >
      <BlurredBackground source={picture} />
      <div className="header" style={{ height: pictureHeight }}>
        <Image src={picture} size="full" />
        {glowOverlay && <Image src={glowOverlay} size="full" className="glow" />}
        {joiningId === group.id && <ActivityIndicator />}
      </div>
      <div className="footer" style={{ minHeight: footerHeight, padding }}>
        <Text type="body2" state="secondary" numberOfLines={2}>
          {longDescription}
        </Text>
        {games.length > 0 && <GameIconStrip games={games} gameCount={gameCount} width={itemWidth - 2 * padding} />}
      </div>
      <Ripple containerRef={card} mode="pointer" />
    </FlexCol>
  );
}
