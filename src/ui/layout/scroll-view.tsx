/*
 * Builds a `Flex` that scrolls along one axis. Callers can override the direction and touch
 * action, but not `overflow`, which is set after their props.
 */
import { Flex } from './box.tsx';
import type { BoxProps } from './box-props.ts';

export interface ScrollViewProps extends BoxProps {
  scrollDirection?: 'vertical' | 'horizontal';
  disableScroll?: boolean;
}

export function ScrollView({ scrollDirection = 'vertical', disableScroll, ...props }: ScrollViewProps) {
  const isHorizontal = scrollDirection === 'horizontal';
  return Flex({
    flexDirection: isHorizontal ? 'row' : 'column',
    touchAction: isHorizontal ? 'pan-x' : 'pan-y',
    ...props,
    overflow: disableScroll ? 'visible' : 'auto',
  });
}
