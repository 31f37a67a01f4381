import type { ReactNode } from 'react';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
import { ProfileSystemAppScreen, profileApps } from '../actions/profile-system-app-screen.tsx';
import { type ProfileAppRoute, profileNavigation } from './profile-router.ts';
import { useProfileScreen } from './profile-screen.ts';

const { Router } = profileNavigation;
const appRoutes = Object.keys(profileApps) as ProfileAppRoute[];

interface ProfileSubRouterProps {
  /** Undefined while the profile loads. Its apps wait for the nick. */
  nick: string | undefined;
  children: ReactNode;
}

/**
 * Shows the profile and the apps that open on top of it. If an app is opened directly on a phone, there is no profile
 * below it, so closing the app closes the whole view. In wide windows, the profile stays visible below the app.
 */
export function ProfileSubRouter({ nick, children }: ProfileSubRouterProps) {
  const { initialRoute } = useProfileScreen();
  const rootPath = useIsStackedLayout() ? initialRoute : 'overview';
  return (
    <Router rootPath={rootPath} initialPath={initialRoute === rootPath ? undefined : initialRoute} hideTitleBar>
      <Router.Route path="overview" title={nick}>
        {children}
      </Router.Route>
      {appRoutes.map(route => (
        <Router.Route key={route} path={route}>
          <ProfileSystemAppScreen route={route} nick={nick} closeProfileOnAppClose={route === rootPath} />
        </Router.Route>
      ))}
    </Router>
  );
}
