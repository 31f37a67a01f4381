import type { CSSProperties } from 'react';
import type { GroupImage, ImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { placePicture } from './place-picture.ts';
import './smiley-image-group.css';
import { useClickOnceImageGroup } from './use-click-once-image-group.ts';
import { type LinkHandler, useLinkOrCommand } from './use-link-or-command.ts';

interface SmileyImageGroupProps {
  imageGroupData: ImageGroup;
  onClick: LinkHandler;
  disableLinks?: boolean;
}

/**
 * Shows a smiley in the size of its pictures, or smaller if the surrounding text is narrower or limits the height of
 * smileys by `--highest-smiley`.
 */
export function SmileyImageGroup({ imageGroupData: group, onClick, disableLinks }: SmileyImageGroupProps) {
  const { isClicked, wasClickedOnce, click } = useClickOnceImageGroup(group, onClick);
  const { containerWidth, containerHeight, baseline, images } = group;
  // Without room of its own, a smiley is as wide as its pictures, so that they don't cover the text.
  const size = containerWidth
    ? { width: containerWidth, '--proportion': containerWidth / containerHeight }
    : { width: Math.max(0, ...images.map(({ mx, pw }) => mx + pw)), height: containerHeight };
  return (
    <span className={baseline ? 'SmileyImageGroup onBaseline' : 'SmileyImageGroup'} style={size as CSSProperties}>
      {images.map((image, index) => (
        <SmileyImagePart
          // biome-ignore lint/suspicious/noArrayIndexKey: the pictures of a smiley never change their order.
          key={index}
          image={image}
          group={group}
          onClick={click}
          showClickedState={isClicked}
          preventClick={disableLinks || wasClickedOnce}
        />
      ))}
    </span>
  );
}

interface SmileyImagePartProps {
  image: GroupImage;
  group: ImageGroup;
  onClick: LinkHandler;
  showClickedState: boolean;
  preventClick: boolean;
}

function SmileyImagePart({ image, group, onClick, showClickedState, preventClick }: SmileyImagePartProps) {
  const link = useLinkOrCommand(onClick, image.linkUrl);
  const pointerCallback = image.linkUrl && !preventClick ? link.onClick : undefined;
  const { url, left, top, ...size } = placePicture(image, group, showClickedState);
  const place = {
    ...size,
    marginTop: `calc(${top} / var(--proportion, 1))`,
    marginLeft: left,
    // Takes no room in a line, so that the next picture is placed from the same point.
    marginRight: `calc(-1 * (${left} + ${size.width}))`,
  };
  return (
    <span
      {...getPressableDomProps({ pointerCallback, ariaRole: 'link' })}
      className="SmileyImagePart"
      style={{ ...place, cursor: pointerCallback && 'pointer' }}
    >
      <Image src={url} alt={image === group.images[0] ? 'Smiley' : ''} resizeMode="stretch" size="full" />
    </span>
  );
}
