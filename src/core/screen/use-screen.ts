/*
 * Hooks that give components the size classes of the screen service. Each reads its value in a
 * reactive function, so that a component follows later changes.
 */
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { $ScreenService } from '../service-ids.ts';

export function useIsStackedLayout() {
  const screen = useService($ScreenService);
  return useReactiveValue(() => screen.isStackedLayout, [screen]);
}

export function useScreenWidth() {
  const screen = useService($ScreenService);
  return useReactiveValue(() => screen.screenWidth, [screen]);
}

/**
 * Reads both classes separately, and returns a new object on each call.
 */
export function useScreenSize() {
  const screen = useService($ScreenService);
  const screenHeight = useReactiveValue(() => screen.screenHeight, [screen]);
  return { screenWidth: useScreenWidth(), screenHeight };
}
