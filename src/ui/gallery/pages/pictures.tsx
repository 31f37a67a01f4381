/*
 * Lays the picture components out side by side in the states that are hard to meet by chance:
 * without a picture, failing, still loading, and fitted or framed in each mode. Nearly everything
 * is static and built by mapping over short lists of sizes, modes or surfaces, whose values also
 * serve as keys. Only the picture that arrives late has state. It waits for the pointer, so the
 * change from placeholder to picture can be watched at will.
 */
import { useState } from 'react';
import { OnlineStatusDot, StatusDotSize } from '#ui/controls/badges.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { BlurredBackground } from '#ui/media/blurred-background.tsx';
import type { SizingMode } from '#ui/media/fit-picture.ts';
import { FramedImage } from '#ui/media/framed-image.tsx';
import { Image } from '#ui/media/image.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { ShadePreset } from '#ui/media/shade-preset.tsx';
import { TintedIconImage } from '#ui/media/tinted-icon-image.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import errorPicture from '#ui/pictures/error.svg';
import landscape from '#ui/pictures/happy-hour.svg';
import face from '#ui/pictures/logo-small.svg';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Stands for a picture that fails to load. The broken member, the `fallbackSrc` sample and the
 * `errorPicSource` sample depend on it: if a picture were served under this path, all three would
 * show that picture and no longer their substitute.
 */
const missing = '/gallery/missing.png';
const dot = <OnlineStatusDot size={StatusDotSize.NORMAL} />;
/**
 * Passed on as `type`, which sets the size of a member's picture. The row below stays at 56
 * throughout, so that only the state differs from sample to sample there.
 */
const sizes = [24, 32, 40, 48, 56, 72];
/**
 * The modes that go with an explicit `size`. "fit" and "stretch" are left to a specimen of their
 * own, where no `size` is given and a column of 300 by 200 px sets the bounds. The type annotation
 * lets the compiler reject a misspelt mode.
 */
const sizingModes: SizingMode[] = ['fixed', 'source', 'autoWidth', 'autoHeight', 'autoShortSide'];

/**
 * Two loading samples look alike in code but differ: one passes only `true`, the other passes a
 * picture as the value of `showSkeletonWhileLoading`. Neither has a `url`, so neither ever
 * finishes loading. The shades are drawn for two surfaces times two types, four samples in all;
 * the key joins both names, as in "naviBgweak", because neither is unique alone. In the fitting
 * samples the tile size of 30 px goes four times into the width of 120 px.
 */
export default function PicturesPage() {
  return (
    <>
      <Specimen title="Members: nobody, a face, with shadow and badge, blurred, broken, still loading">
        <Flex flexWrap="wrap" gap="base" alignItems="center">
          {sizes.map(size => (
            <UserImageView key={size} type={size} />
          ))}
        </Flex>
        <Flex flexWrap="wrap" gap="base" alignItems="center">
          <UserImageView type={56} url={face} />
          <UserImageView type={56} url={face} shadow onlineBadge={dot} />
          <UserImageView type={56} url={face} blurred />
          <UserImageView type={56} url={missing} />
          <UserImageView type={56} showSkeletonWhileLoading />
          <UserImageView type={56} showSkeletonWhileLoading={face} />
          <LatePicture />
        </Flex>
      </Specimen>
      <Specimen title="Fitting: cover, contain, stretch, repeat, the fallback">
        <Flex flexWrap="wrap" gap="base">
          {(['cover', 'contain', 'stretch', 'repeat'] as const).map(mode => (
            <Box key={mode} bg="contentLightBg" title={mode}>
              <Image src={landscape} resizeMode={mode} width={120} height={60} style={{ backgroundSize: '30px' }} />
            </Box>
          ))}
          <Image src={missing} fallbackSrc={errorPicture} resizeMode="contain" size={60} />
        </Flex>
      </Specimen>
      <Specimen title="Framed by their own size and a limit of 80 px">
        <Flex flexWrap="wrap" gap="base" alignItems="flex-start">
          {sizingModes.map(mode => (
            <Box key={mode} bg="contentLightBg">
              <FramedImage source={landscape} sizingMode={mode} size={80} caption={mode} />
            </Box>
          ))}
          <FramedImage source={missing} errorPicSource={errorPicture} sizingMode="autoWidth" size={80} />
        </Flex>
      </Specimen>
      <Specimen title="Framed by the available space: fit and stretch">
        <Flex flexWrap="wrap" gap="base">
          {(['fit', 'stretch'] as const).map(mode => (
            <FlexCol key={mode} width={300} height={200} bg="naviBg" data-test-id={mode}>
              <FramedImage source={landscape} sizingMode={mode} caption={`Sommerfest (${mode})`} onClick={() => {}} />
            </FlexCol>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="A picture as a backdrop, shades, icons of the service, the currency">
        <Flex flexWrap="wrap" gap="base" alignItems="center">
          <Box position="relative" overflow="hidden" width={240} height={100} borderRadius="base">
            <BlurredBackground source={face} />
          </Box>
          {(['contentLightBg', 'naviBg'] as const).map(surface =>
            (['weak', 'strong'] as const).map(type => (
              <Flex key={surface + type} position="relative" bg={surface} p="base">
                <Flex position="relative" p="base" placeItems="center">
                  <ShadePreset type={type} />
                  <Text>{type}</Text>
                </Flex>
              </Flex>
            )),
          )}
          <Flex bg="naviBg" p="small" gap="small">
            <TintedIconImage iconUrl={face} />
            <TintedIconImage iconUrl={face} hovered />
            <TintedIconImage iconUrl={face} active />
          </Flex>
          <Text>
            1.250 <MurvelIcon />
          </Text>
        </Flex>
      </Specimen>
    </>
  );
}

/**
 * Starts without a `url` and gets one on hover, which gives the skeleton something to make way
 * for.
 */
function LatePicture() {
  // Nothing sets this back, so the sample works once per mount. Hovering again stores the same
  // string, and React has nothing to update.
  const [url, setUrl] = useState<string>();
  return (
    <Flex onHover={() => setUrl(face)} data-test-id="late">
      <UserImageView type={56} url={url} showSkeletonWhileLoading />
    </Flex>
  );
}
