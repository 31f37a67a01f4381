/*
 * Shows three carousels over the same four coloured boxes, which stand in for photos and need no
 * image files. The first and the last report their position to a state of the component around
 * them, which feeds a text in one case and the dots in the other. The middle one keeps its
 * position to itself.
 */
import { type ReactNode, useRef, useState } from 'react';
import { IconChevronLeft, IconChevronRight } from '#ui/icons/icons.ts';
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Carousel } from '#ui/media/carousel/carousel.tsx';
import { CarouselIndicators } from '#ui/media/carousel/carousel-indicators.tsx';
import { SnapCarousel, type SnapCarouselHandle } from '#ui/media/carousel/snap-carousel.tsx';
import { Text } from '#ui/text/text.tsx';
import type { ColorToken } from '#ui/theme/themes.ts';
import { Specimen } from '../specimen.tsx';

/**
 * The titles are React keys in `PhotoCarousel`, so they have to differ. The carousel with ends
 * shows the list twice, as 8 slides, and therefore uses the index as key.
 */
const photos: { title: string; color: ColorToken }[] = [
  { title: 'Strand', color: 'blue-600' },
  { title: 'Wald', color: 'teal-600' },
  { title: 'Abendrot', color: 'red-600' },
  { title: 'Nacht', color: 'purple-600' },
];

/**
 * Children are placed in the same box as the title. `PhotoCarousel` uses this to lay a pressable
 * text over the upper left corner.
 */
const Photo = ({ title, color, children }: (typeof photos)[number] & { children?: ReactNode }) => (
  <Flex bg={color} size="full" placeItems="center">
    <Text type="headline">{title}</Text>
    {children}
  </Flex>
);

export default function CarouselPage() {
  return (
    <>
      <Specimen title="Endless, with arrow keys">
        <PhotoCarousel />
      </Specimen>
      <Specimen title="Three at once, with ends">
        <Flex height={140} maxWidth={600}>
          <Carousel visibleSlides={3} infinite={false} fullSize={false}>
            {[...photos, ...photos].map((photo, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the photos never change their order
              <Carousel.Slide key={index}>
                <Photo {...photo} />
              </Carousel.Slide>
            ))}
          </Carousel>
        </Flex>
      </Specimen>
      <Specimen title="Snapping, with dots; new items pulse once">
        <Pages />
      </Specimen>
    </>
  );
}

function PhotoCarousel() {
  // Counted from 0, so the text starts with 'Foto 3'. Each change reported by the carousel is
  // stored here and also passed back as `initialIndex`.
  const [index, setIndex] = useState(2);
  // Kept outside the slides, so that the likes of all photos add up to one number that stays when
  // the slide changes.
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Text id="photo-index">{`Foto ${index + 1}, ${presses} Likes`}</Text>
      <Flex height={240} maxWidth={600} data-test-id="photos">
        <Carousel
          initialIndex={index}
          onChange={setIndex}
          keyboardNavigation
          prevAdornment={goBack => (
            <IconChevronLeft size="large" color="white" ariaLabel="Voriges Foto" onPress={goBack} />
          )}
          nextAdornment={goOn => (
            <IconChevronRight size="large" color="white" ariaLabel="Nächstes Foto" onPress={goOn} />
          )}
        >
          {photos.map(photo => (
            <Carousel.Slide key={photo.title}>
              <Photo {...photo}>
                <Box position="absolute" top={0} left={0} p="base">
                  <Box {...getPressableProps({ pointerCallback: () => setPresses(presses + 1) })}>
                    <Text underline>Gefällt mir</Text>
                  </Box>
                </Box>
              </Photo>
            </Carousel.Slide>
          ))}
        </Carousel>
      </Flex>
    </>
  );
}

function Pages() {
  // Gives the 'Weiter' button access to the carousel's own methods. It is null until the carousel
  // is mounted, and a press does nothing then.
  const carousel = useRef<SnapCarouselHandle>(null);
  // Set only by the carousel's report. 'Weiter' just asks the carousel to move and leaves this
  // alone, so the dots depend on `onSelectedItemChanged` being called after such a move too.
  const [index, setIndex] = useState(0);
  return (
    <Box maxWidth={300}>
      <SnapCarousel
        ref={carousel}
        items={photos}
        size={{ width: 300, height: 160 }}
        renderItem={photo => <Photo {...photo} />}
        onSelectedItemChanged={setIndex}
      />
      <Box bg="naviBg" p="tiny">
        <CarouselIndicators items={photos} activeIndex={index} animateNewItems />
      </Box>
      <Flex {...getPressableProps({ pointerCallback: () => carousel.current?.snapToNext() })} placeItems="center">
        <Text>Weiter</Text>
      </Flex>
    </Box>
  );
}
