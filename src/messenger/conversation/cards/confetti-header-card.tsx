/*
 * Lays out a card whose round icon header stands half above its upper edge, with the caller's
 * children inside and the only-for-you footer underneath. The birthday, mentor and received-Murvel
 * cards supply the colours, the picture with its offsets, and the text. It keeps no state, so
 * logging and the choice of texts stay with those callers.
 */
import type { ReactNode } from 'react';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import confettiLeft from '#ui/pictures/confetti-left.svg';
import confettiRight from '#ui/pictures/confetti-right.svg';
import type { SpacingToken } from '#ui/theme/tokens.ts';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

/** The diameter of the circle, in px. Its upper half is above the card. */
const HEADER_SIZE = 72;

/** A picture and its position in the circle, in px. */
export interface CardHeaderIcon {
  readonly src: string;
  readonly width: number;
  readonly height: number;
  /**
   * Counted from the circle's own left edge, not the card's. What reaches beyond the circle is cut
   * off.
   */
  readonly left: number;
  readonly top: number;
}

interface ConfettiHeaderCardProps {
  radialInnerColor: string;
  radialOuterColor: string;
  headerIcon: CardHeaderIcon;
  px?: SpacingToken;
  /**
   * Becomes the padding below the children, inside the card, not an outer margin.
   */
  mb?: SpacingToken;
  showConfetti?: boolean;
  children: ReactNode;
}

/** A card for a happy occasion, with an icon in a circle at its upper edge. */
export function ConfettiHeaderCard(props: ConfettiHeaderCardProps) {
  const { radialInnerColor, radialOuterColor, headerIcon, px = 'xlarge', mb = 'base', showConfetti, children } = props;
  const { src, width, height, left, top } = headerIcon;
  // The top margin of 72 / 2 = 36 px makes room for the half of the circle that is moved up by the
  // same 36 px, so both have to change together. The circle and the confetti are positioned
  // absolutely and take no space in the column; the top padding is what keeps the children clear
  // of the circle's lower half.
  return (
    <FlexCol alignItems="center" mt="small" gap="minor">
      <FlexCol
        position="relative"
        width={288}
        maxWidth="full"
        mt={HEADER_SIZE / 2}
        pt="xxlarge"
        pb={mb}
        px={px}
        alignItems="center"
        bg="contentLightBg"
        borderRadius="large"
        shadow="Shadow2"
      >
        {showConfetti && (
          <>
            <Box position="absolute" left={14} top={4}>
              <Image src={confettiLeft} width={74} height={35} />
            </Box>
            <Box position="absolute" right={18} top={7}>
              <Image src={confettiRight} width={66} height={36} />
            </Box>
          </>
        )}
        <Box
          position="absolute"
          top={-HEADER_SIZE / 2}
          size={HEADER_SIZE}
          borderRadius="circle"
          shadow="Shadow2"
          overflow="hidden"
          style={{ background: `radial-gradient(${radialInnerColor}, ${radialOuterColor})` }}
        >
          <Box position="absolute" left={left} top={top}>
            <Image src={src} width={width} height={height} />
          </Box>
        </Box>
        {children}
      </FlexCol>
      <OnlyForYouFooter />
    </FlexCol>
  );
}
