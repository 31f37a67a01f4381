/*
 * Draws the mentor picture, fitted into its box without distortion, on a coloured circle. The
 * circle keeps its size in a narrow row and leaves a small margin to what follows.
 */
import { Flex } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import mentorPicture from '#ui/pictures/mentor/mentor.svg';

interface MentorIconCircleProps {
  bgColor?: 'orange-100' | 'blue-100';
  bgSize: number;
  imageWidth: number;
  imageHeight: number;
}

export function MentorIconCircle({ bgColor = 'orange-100', bgSize, imageWidth, imageHeight }: MentorIconCircleProps) {
  return (
    <Flex size={bgSize} flexShrink={0} mr="small" placeItems="center" bg={bgColor} borderRadius="circle">
      <Image src={mentorPicture} width={imageWidth} height={imageHeight} resizeMode="contain" />
    </Flex>
  );
}
