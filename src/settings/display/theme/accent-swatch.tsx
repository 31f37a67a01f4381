/*
 * Draws one round colour button: a 40px pressable circle whose border is the selection ring,
 * around a 30px disc in the colour itself.
 */
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';

interface AccentSwatchProps {
  color: string;
  /** Read out by screen readers. */
  name: string;
  /**
   * When false, the border turns transparent but keeps its width, so the disc doesn't move.
   */
  selected: boolean;
  onPress: (color: string) => void;
}

export function AccentSwatch({ color, name, selected, onPress }: AccentSwatchProps) {
  // The ring has to stand out from the page: white on the dark theme, black on any other.
  const ring = useTheme().id === 'dark' ? 'white-transparent-160' : 'black-transparent-220';
  return (
    <Flex
      size={40}
      placeItems="center"
      borderRadius="circle"
      borderStyle="solid"
      borderWidth="large"
      borderColor={selected ? ring : 'transparent'}
      {...getPressableProps({ pointerCallback: () => onPress(color) })}
      ariaLabel={name}
      aria-pressed={selected}
      className="Mur-AccentSwatch"
    >
      <Box size={30} borderRadius="circle" bg={color} style={{ forcedColorAdjust: 'none' }} />
    </Flex>
  );
}
