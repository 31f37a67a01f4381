import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { NavBar } from './nav-bar.tsx';
import { NavModel } from './nav-model.ts';

/**
 * The content with the navigation bar beside or below it. The content stays mounted when the form of the bar changes.
 */
export const Nav = createInjectedComponent(
  { name: 'Nav', model: NavModel, props: declareProps<{ children: ReactNode }>() },
  function Nav({ model, children }) {
    const { navLocation, contentMarginLeft } = model.config;
    const isBottom = navLocation === 'bottom';
    return (
      <Flex flex={1} minHeight={0} position="relative" zIndex={0} flexDirection={isBottom ? 'column' : 'row'}>
        {!isBottom && <NavBar nav={model} />}
        {model.isOverContent && <Scrim onPress={model.collapseNav} />}
        <FlexCol flex={1} minHeight={0} minWidth={0} ml={contentMarginLeft}>
          {children}
        </FlexCol>
        {isBottom && <NavBar nav={model} />}
      </Flex>
    );
  },
);

function Scrim({ onPress }: { onPress: () => void }) {
  useEscape(onPress);
  return (
    <Box position="absolute" inset="none" bg="rgba(0, 0, 0, 0.22)" zIndex={ZIndexLayer.NAV_OVERLAY} onPress={onPress} />
  );
}
