/*
 * Draws placeholder blocks inside one shared pulse. All sizes are fixed, so it needs neither props
 * nor data.
 */
import { SkeletonPulse } from '#ui/feedback/skeleton-pulse.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';

const Block = (size: Pick<BoxProps, 'width' | 'height' | 'size' | 'borderRadius'>) => <Flex bg="skeleton" {...size} />;

/**
 * The size applies to the second line only; the circle and the first line of 52 × 10 px are the
 * same in each row.
 */
function PersonRow({ width, height }: { width: number; height: number }) {
  return (
    <Flex gap="small" alignItems="center">
      <Block size={40} borderRadius="circle" />
      <FlexCol gap="small">
        <Block width={52} height={10} />
        <Block width={width} height={height} />
      </FlexCol>
    </Flex>
  );
}

/** Shown below the photo until the profile is loaded. */
export function ProfileSkeleton() {
  // The blocks don't adapt to the window: the widest fixed one has 343 px, and `overflow="hidden"`
  // cuts off what sticks out.
  return (
    <SkeletonPulse>
      <FlexCol gap="base" overflow="hidden">
        <Block width="full" height={111} />
        <FlexCol gap="base" px="base">
          <Flex gap="small">
            {[1, 2, 3, 4].map(photo => (
              <Block key={photo} size={80} borderRadius="base" />
            ))}
          </Flex>
          <PersonRow width={222} height={16} />
          <Block width={343} height={26} />
          <PersonRow width={129} height={16} />
          <PersonRow width={198} height={16} />
        </FlexCol>
      </FlexCol>
    </SkeletonPulse>
  );
}
