import { Flex } from '#ui/layout/box.tsx';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { FadingView } from './fading-view.tsx';
import { LinearGradient } from './linear-gradient.tsx';
import { animationTiming } from './transitions.tsx';

interface PressableBackgroundProps extends Pick<BoxProps, 'onPress' | 'onMouseMove' | 'zIndex'> {
  open: boolean;
  backgroundStyle?: 'gradient' | 'opaque' | 'transparent';
}

/** Covers its container while something is open in front of it, and reacts to presses. */
export function PressableBackground({
  open,
  backgroundStyle = 'gradient',
  zIndex,
  ...handlers
}: PressableBackgroundProps) {
  const { gradients } = useTheme().colors;
  const layer = { position: 'absolute', inset: 'none', flex: 1, zIndex, ...handlers } as const;
  return (
    <Flex position="absolute" inset="none" display={open ? undefined : 'none'} zIndex={zIndex}>
      <FadingView duration={animationTiming.snappy} className="size-full">
        {backgroundStyle === 'gradient' ? (
          <LinearGradient colors={gradients.backgroundScrim} {...layer} />
        ) : (
          <Flex bg={backgroundStyle === 'opaque' ? 'backgroundScrim' : 'transparent'} {...layer} />
        )}
      </FadingView>
    </Flex>
  );
}
