import { useEffect } from 'react';
import { $SystemAppService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import { FlexCol } from '#ui/layout/box.tsx';
import { useEscape } from '#ui/overlays/escape-key.ts';
import { profileViewId } from '../service-ids.ts';
import { CircularCloseButton } from '../view/circular-icon-button.tsx';
import { type ProfileAppRoute, profileNavigation } from '../view/profile-router.ts';
import { useHideProfileFab } from './profile-fab-hiding.tsx';

interface ProfileApp {
  readonly appId: string;
  /** Returns the command that opens the app, for the owner of the profile or for the viewer. */
  readonly command: (nicks: { readonly shown: string; readonly own: string }) => string;
  /** Whether closing the app always leads back to the profile instead of closing the profile, too. */
  readonly onlyGoesBack?: boolean;
}

/** The apps of the service that have a screen within the profile. */
export const profileApps: Readonly<Record<ProfileAppRoute, ProfileApp>> = {
  authenticityInfoOther: {
    appId: 'AuthenticityInfoApp',
    command: ({ shown }) => `/newauthenticity info:${shown}`,
  },
  authenticityOverview: {
    appId: 'AuthenticityOverviewApp',
    command: ({ own }) => `/newauthenticity info:${own}`,
  },
  authenticityMarkOverview: { appId: 'AuthenticityMarkOverviewApp', command: () => '/newauthenticity marks' },
  nickHistory: { appId: 'NickHistoryApp', command: ({ shown }) => `/nickswitch history:${shown}`, onlyGoesBack: true },
};

interface ProfileSystemAppScreenProps {
  route: ProfileAppRoute;
  nick: string | undefined;
  /** Whether the app was opened directly, so that there is no profile below it. */
  closeProfileOnAppClose: boolean;
}

export const ProfileSystemAppScreen = createInjectedComponent(
  {
    name: 'ProfileSystemAppScreen',
    inject: { users: $UserService, views: $ViewService },
    props: declareProps<ProfileSystemAppScreenProps>(),
  },
  function ProfileSystemAppScreen({ users, views, route, nick, closeProfileOnAppClose }) {
    const { pop } = profileNavigation.useRouter();
    useHideProfileFab();
    const { appId, command, onlyGoesBack } = profileApps[route];
    const closesProfile = closeProfileOnAppClose && !onlyGoesBack;
    const close = () => (closesProfile ? views.closeView(profileViewId) : pop());
    useEscape(close, { isOpen: !closesProfile }); // back to the profile, not out of it
    const { currentUser } = users;
    if (!nick || !currentUser) return <CircularCloseButton onPress={close} />;
    return (
      <FlexCol size="full">
        {route === 'authenticityOverview' && <NewAuthenticityMarksCommand />}
        <LoadService service={$SystemAppService}>
          {({ GenericSystemApp }) => (
            <GenericSystemApp
              viewType="subpath"
              appId={appId}
              customSlashCommand={command({ shown: nick, own: currentUser.nick })}
              onAppClose={close}
            />
          )}
        </LoadService>
      </FlexCol>
    );
  },
);

/** Lets the overview app open the screen of all marks by a command. */
function NewAuthenticityMarksCommand() {
  const commands = useService($CommandService);
  const navigate = profileNavigation.useNavigate();
  useEffect(() => {
    const registration = commands.registerCommand({
      commandName: 'newauthenticity',
      invoke: async () => navigate('authenticityMarkOverview'),
      shouldInvoke: parameter => parameter === 'marks',
    });
    return () => registration?.dispose();
  }, [commands, navigate]);
  return null;
}
