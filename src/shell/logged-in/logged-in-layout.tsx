import { useEffect } from 'react';
import { Mv3ApolloProvider } from '#connection/hooks/mv3-apollo-provider.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { replaceMissingMouseOut } from '#ui/layout/hover.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { LoggedInView } from './logged-in-view.tsx';

/**
 * Leaves room for the notch and the home indicator of a phone. Other code measures this room by the ids of the two
 * strips.
 */
export function LoggedInLayout() {
  useEffect(replaceMissingMouseOut, []);
  return (
    <Mv3ApolloProvider>
      <Box
        id="safe-area-inset-top"
        position="relative"
        zIndex={ZIndexLayer.OVER_TITLE_BAR}
        height="env(safe-area-inset-top)"
      />
      <Flex flex="1" minHeight="0">
        <Box
          id="safe-area-inset-left"
          bg="naviBg"
          zIndex={ZIndexLayer.OVER_TITLE_BAR}
          width="env(safe-area-inset-left)"
        />
        <FlexCol flex="1" position="relative" bg="contentBg" minWidth="0">
          <LoggedInView />
        </FlexCol>
        <Box
          id="safe-area-inset-right"
          bg="naviBg"
          zIndex={ZIndexLayer.OVER_TITLE_BAR}
          width="env(safe-area-inset-right)"
        />
      </Flex>
      <Box
        id="safe-area-inset-bottom"
        bg="naviBg"
        position="relative"
        zIndex={ZIndexLayer.NAV}
        height="env(safe-area-inset-bottom)"
      />
    </Mv3ApolloProvider>
  );
}
