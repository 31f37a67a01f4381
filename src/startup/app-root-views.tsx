import { Mv3ApolloProvider } from '#connection/hooks/mv3-apollo-provider.tsx';
import { namedObserver } from '#core/container/named-observer.ts';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';
import { LoggedInView } from '#shell/logged-in/logged-in-view.tsx';
import { LoggedOutArea } from '#shell/logged-out/logged-out-area.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { AppWithProvidersModel } from './app-with-providers-model.ts';
import { SessionErrorScreen } from './session-error-screen.ts';

/** Leaves room for notches and the like; others measure the strips by their ids. */
function LoggedInLayout() {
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

export const AppRootViews = namedObserver(
  'AppRootViews',
  function AppRootViews({ model }: { model: AppWithProvidersModel }) {
    const view = model.viewState;
    switch (view.kind) {
      case 'loggedOut':
        return <LoggedOutArea />;
      case 'loading':
        return <LoadingScreen />;
      case 'loggedIn':
        return <LoggedInLayout />;
      case 'error':
        return <SessionErrorScreen refreshSessionError={view.error} />;
    }
  },
);
