import { useEffect } from 'react';
import { $AuthService } from '#connection/service-ids.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import loadingPicture from '#ui/pictures/loading.svg';
import { Text } from '#ui/text/text.tsx';
import { loadingText } from './loading-screen-texts.ts';
import { StuckLoadingNotice } from './stuck-loading-notice.tsx';

/** Stands between the login and the chat, and in place of whatever is still being fetched. */
export const LoadingScreen = createInjectedComponent(
  { name: 'LoadingScreen', inject: { i18n: $I18n, auth: $AuthService, shell: $NativeShell } },
  function LoadingScreen({ i18n, auth, shell }) {
    useEffect(() => () => void shell.splashScreen.hide(), [shell]);
    return (
      <FlexCol size="full" justifyContent="center" alignItems="center" bg="rgb(62, 54, 75)">
        <img src={loadingPicture} width={65} height={44} alt="" />
        <Spacer size="small" />
        <Text type="title">{i18n.format(loadingText)}</Text>
        {auth.state.kind === 'loggedIn' && <StuckLoadingNotice />}
      </FlexCol>
    );
  },
);
