/*
 * Shows a member's pictures as a square carousel that can be moved by arrows or by a click on
 * either half. The profile picture is there from the start; the album pictures are loaded by a
 * hook and appended when they arrive. The carousel reports the selected slide, from which the
 * counter and the visible arrows are worked out, while moves go the other way through its handle.
 */
import { type MouseEvent, useEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { isAndroidPlatform, isIosPlatform } from '#core/environment/platform.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { Flex } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { SnapCarousel, type SnapCarouselHandle } from '#ui/media/carousel/snap-carousel.tsx';
import { Image } from '#ui/media/image.tsx';
import leftPicture from '#ui/pictures/profile/arrow-left.svg';
import rightPicture from '#ui/pictures/profile/arrow-right.svg';
import { Text } from '#ui/text/text.tsx';
import { AlbumPhoto } from '../photos/album-photo.tsx';
import { $AlbumPicturesService } from '../service-ids.ts';
import { ProfilePhoto } from '../view/profile-picture.tsx';
import type { AlbumPicture } from './album-pictures-service.ts';
import type { QuickWhoisUser } from './quick-whois-user.ts';

interface ProfileCarouselProps {
  user: QuickWhoisUser;
  /** The length of each side in px. */
  size: number;
}

/** The member's profile picture, followed by the pictures of all albums. */
export function ProfileCarousel({ user, size }: ProfileCarouselProps) {
  const albumPictures = useAlbumPictures(user.albumPhotosUrl);
  const [selected, setSelected] = useState(0);
  const carousel = useRef<SnapCarouselHandle>(null);
  // Undefined stands for the profile picture, and renderItem recognizes it by that. With three
  // album pictures there are four slides, and the counter starts at "1/4".
  const slides = [undefined, ...albumPictures];
  // The profile picture is always among the slides, so this is false until album pictures arrive.
  // Arrows and counter are left out till then.
  const hasOthers = slides.length > 1;
  /** In the apps for phones, there is no arrow beyond the first and the last picture, although a swipe goes around. */
  const stopsAtEnds = isAndroidPlatform() || isIosPlatform();

  // Measures the whole square through currentTarget, since the target may be an element inside it.
  // With a width of 260 px, a click at 130 goes back and one at 131 goes on.
  const goByHalf = ({ clientX, currentTarget }: MouseEvent) => {
    const { x, width } = currentTarget.getBoundingClientRect();
    if (clientX - x <= width / 2) carousel.current?.snapToPrev();
    else carousel.current?.snapToNext();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the arrows do the same by keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: the arrows do the same by keyboard
    <div style={{ position: 'relative', width: size, height: size, background: 'rgb(68, 68, 68)' }} onClick={goByHalf}>
      <SnapCarousel
        ref={carousel}
        items={slides}
        size={{ width: size, height: size }}
        onSelectedItemChanged={setSelected}
        renderItem={picture =>
          picture ? (
            <AlbumPhoto size={size} url={picture.url} />
          ) : (
            <Flex position="relative" size={size}>
              <ProfilePhoto user={user} />
            </Flex>
          )
        }
      >
        {hasOthers && (
          <>
            {!(stopsAtEnds && selected === 0) && (
              <CarouselArrow side="left" onPress={() => carousel.current?.snapToPrev()} />
            )}
            {!(stopsAtEnds && selected === slides.length - 1) && (
              <CarouselArrow side="right" onPress={() => carousel.current?.snapToNext()} />
            )}
            <Flex className="QuickWhoisCount content-is-dark">
              <Text bold>{`${selected + 1}/${slides.length}`}</Text>
            </Flex>
          </>
        )}
      </SnapCarousel>
    </div>
  );
}

function useAlbumPictures(url: string | null) {
  const albumPictures = useService($AlbumPicturesService);
  const [pictures, setPictures] = useState<readonly AlbumPicture[]>([]);
  useEffect(() => {
    if (!url) return;
    // Cleared when the url changes or the carousel is unmounted, so that a slow answer for an
    // earlier url can't replace the pictures of the current one.
    let isCurrent = true;
    // Needs no catch: getAlbumPictureUrls resolves to an empty list when loading or parsing fails.
    albumPictures.getAlbumPictureUrls(url).then(found => isCurrent && setPictures(found));
    return () => {
      isCurrent = false;
    };
  }, [albumPictures, url]);
  return pictures;
}

interface CarouselArrowProps {
  side: 'left' | 'right';
  onPress: () => void;
}

function CarouselArrow({ side, onPress }: CarouselArrowProps) {
  const { hovered, bind } = useHover();
  // Fills the full height of its side. It is more opaque under the mouse, and constantly so with a
  // coarse pointer, since a finger doesn't hover.
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onPress })}
      {...bind}
      ariaLabel={useAriaLabel(side === 'left' ? 'back' : 'next')}
      position="absolute"
      insetY={0}
      {...{ [side]: 0 }}
      alignItems="center"
      px="base"
      opacity={hovered || isCoarsePointer() ? 0.66 : 0.33}
    >
      <Image src={side === 'left' ? leftPicture : rightPicture} size={24} />
    </Flex>
  );
}
