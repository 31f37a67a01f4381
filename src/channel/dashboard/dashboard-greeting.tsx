import { $UserService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { MurvelsPlusStatusBadge } from '#shell/navigation/feature-components.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';

const texts = defineTexts({
  greeting: { id: 'channel.dashboard.title', de: 'Hallo {nick}!', en: 'Hello {nick}!' },
});

export const DashboardGreeting = createInjectedComponent(
  { name: 'DashboardGreeting', inject: { users: $UserService } },
  function DashboardGreeting({ users: { currentUser } }) {
    const logEvent = useLogEvent();
    const withProfiles = usePressWithService($ProfileNavigationService);
    const openProfile = () => {
      logEvent('Dashboard_Header', 'Nickname_Clicked');
      withProfiles(profiles => profiles.showCurrentUserProfile());
    };
    // The header is dark for premium members, even in the light theme.
    const isOnLight = useTheme().id === 'light' && !currentUser?.hasMurvelsPlus;
    const nick = (
      <Text key="nick" type="subtitle" bold hoverUnderline onPress={openProfile}>
        {currentUser?.nick}
      </Text>
    );
    return (
      <FlexCol
        className={isOnLight ? 'content-is-light' : 'content-is-dark'}
        minWidth={0}
        alignItems="flex-start"
        gap="tiny"
      >
        <Text type="subtitle" state="secondary" bold numberOfLines={1}>
          <FormattedMessage id={texts.greeting} values={{ nick }} />
        </Text>
        <MurvelsPlusStatusBadge />
      </FlexCol>
    );
  },
);
