import { useEffect } from 'react';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { $PaymentModule } from '#engagement/premium/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { $ProfileVisitors, $ProfileVisitorsPanelService } from '#profile/visitors/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { messengerNavigation } from '../screens/messenger-router.ts';

const texts = defineTexts({
  title: { id: 'MESSENGER_LIST_PROFILE_VISITORS_TITLE', de: 'Neueste Profilbesucher', en: 'Newest profile visitors' },
  all: { id: 'MESSENGER_LIST_PROFILE_VISITORS_OVERFLOW_BUTTON', de: 'Alle', en: 'All' },
});

/**
 * Shows the latest visitors of the member's profile. Without a premium membership, their pictures are blurred. The
 * panel's code is loaded late, so its space is reserved: the conversations must not move under a finger.
 */
export const MessengerProfileVisitors = createInjectedComponent(
  {
    name: 'MessengerProfileVisitors',
    inject: { i18n: $I18n, environment: $Environment, visitors: $ProfileVisitors, panel: $ProfileVisitorsPanelService },
    props: declareProps<{ showTopSpacer: boolean }>(),
  },
  function MessengerProfileVisitors({ i18n, environment, visitors, panel, showTopSpacer }) {
    const { VisitorsPanel } = visitors;
    const { visibilityStatus, isBlurred } = panel;
    const navigate = messengerNavigation.useNavigate();
    const withProfiles = usePressWithService($ProfileNavigationService);
    const withPayment = usePressWithService($PaymentModule);
    const logEvent = useLogEvent();
    const log = (label: string) => logEvent(AnalyticsCategory.MessengerConversationOverview, `Visitors_${label}`);

    // biome-ignore lint/correctness/useExhaustiveDependencies: reported once for each status
    useEffect(() => log(isBlurred ? 'ShownBlurred' : 'Shown'), [visibilityStatus]);

    const showVisitor = (index: number, id: string, nick: string) => {
      log(`Visitor${index}${isBlurred ? 'ClickedBlurred' : 'Clicked'}`);
      if (isBlurred) withPayment(payment => payment.openOverviewModal());
      else withProfiles(profiles => profiles.showProfileForUser({ id, nick }));
    };
    return (
      <Box ariaRole="group" ariaLabel={i18n.format(texts.title)} minHeight={showTopSpacer ? 125 : 117} flexShrink={0}>
        <VisitorsPanel
          title={i18n.format(texts.title)}
          overflowButtonText={i18n.format(texts.all)}
          disableOverflow={environment.messengerSystemAppInterface !== undefined}
          showTopSpacer={showTopSpacer}
          onVisitorClick={showVisitor}
          onOverflowClicked={() => {
            log('AllClicked');
            navigate('profileVisitors');
          }}
        />
      </Box>
    );
  },
);
