import { Flex } from '#ui/layout/box.tsx';
import { MentorIconCircle } from './mentor-icon-circle.tsx';

/** An icon that overlaps the start of the bar after it. */
export function OverlappingIconCircle({ bgColor }: { bgColor: 'orange-100' | 'blue-100' }) {
  return (
    <Flex width={29} flexShrink={0} zIndex={1}>
      <MentorIconCircle bgColor={bgColor} bgSize={36} imageWidth={24} imageHeight={21} />
    </Flex>
  );
}
