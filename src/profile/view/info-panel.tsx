/*
 * Draws the bar with a member's nick, gender, age and place, and the buttons that fit the member
 * and the viewer. The nick's authenticity icon and the nick history button navigate inside the
 * profile, while the report button opens an app with the nick filled in. The bar holds no state of
 * its own; what it shows follows from its props, the feature flags and the profile screen's
 * settings.
 */
import { memo } from 'react';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { useService } from '#core/container/container-context.ts';
import { nickSwitchFlag } from '#core/feature-flags/flags.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconCloseCircular } from '#ui/icons/icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { describePlace } from './describe-place.ts';
import { NickHistoryButton } from './nick-history-button.tsx';
import type { ProfileUser } from './profile-data.ts';
import { profileNavigation } from './profile-router.ts';
import { useProfileScreen } from './profile-screen.ts';

/**
 * The panel is memoized, so it skips rendering only if these props keep their identity. A new
 * onClose function on each render of the parent would defeat that.
 */
interface InfoPanelProps {
  user: ProfileUser;
  isCurrentUser: boolean;
  /** Undefined while another close button is visible. */
  onClose?: () => void;
}

const texts = defineTexts({
  report: { id: 'profile.report', de: 'Profil melden', en: 'Report profile' },
});

/** Shows nick, gender, age and place. */
export const InfoPanel = memo(function InfoPanel({ user, isCurrentUser, onClose }: InfoPanelProps) {
  const i18n = useService($I18n);
  const features = useService($FeatureService);
  const closeLabel = useAriaLabel('close');
  const navigate = profileNavigation.useNavigate();
  // Such a user gets neither the authenticity link nor the report button. An app bot loses only
  // the link.
  const isButler = isTolvar(user);
  // Passed on only for users who are neither a Tolvar nor an app bot. The others get undefined, so
  // their icon has no press handler.
  const openAuthenticity = () => navigate(isCurrentUser ? 'authenticityOverview' : 'authenticityInfoOther');
  // Empty parts are dropped before joining, so no separator is left over. Age 25 with Berlin at 3
  // km gives "25 · Berlin (3km)"; without a known distance it is just "25". If both are missing,
  // the result is an empty string and the text isn't rendered.
  const facts = [user.age, describePlace(user, i18n)].filter(Boolean).join(' · ');
  return (
    <Flex height={64} px="base" alignItems="center" flexShrink={0}>
      {onClose && (
        <Flex ml={-8} mr="tiny">
          <IconCloseCircular size="large" ariaLabel={closeLabel} onPress={onClose} />
        </Flex>
      )}
      <FlexCol className="Mur-BarLines" flex={1} minWidth={0}>
        <FlexCol ariaRole="heading" aria-level={1} ariaLabel={user.nick} minWidth={0}>
          <NickWithIcons
            user={user}
            type="title"
            showNickSwitchIcon={useProfileScreen().showNickSwitchIcon}
            onAuthenticityIconPress={!isButler && !user.isAppBot ? openAuthenticity : undefined}
          />
        </FlexCol>
        <Flex alignItems="center" gap="tiny">
          {genderIcon(user.gender)}
          {facts && (
            <Text state="tertiary" numberOfLines={1}>
              {facts}
            </Text>
          )}
        </Flex>
      </FlexCol>
      {!isButler && !isCurrentUser && <ReportButton nick={user.nick} />}
      {features.hasSomeFlagsEnabled([nickSwitchFlag]) && user.hasNicknameHistoryVisible && <NickHistoryButton />}
    </Flex>
  );
});

const titleBarEvent = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Titlebar');

/**
 * A component of its own, so its hooks run only when the button is shown.
 */
function ReportButton({ nick }: { nick: string }) {
  const i18n = useService($I18n);
  const openApp = useOpenApp();
  // Tracks the press first, then opens the report app with the nick as the selected user.
  const report = () => {
    titleBarEvent.track('Titlebar_AdministrationActions');
    openApp(reportCommand({ selectedUser: nick }));
  };
  return <IconReport size="large" ariaLabel={i18n.format(texts.report)} onPress={report} />;
}
