import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { preloadPages } from '../late-pages.ts';
import { type SettingsPath, useNavigate } from '../settings-router.ts';
import { AboutSettings } from './about-settings.tsx';
import { AdsSettings } from './ads-settings.tsx';
import { GeneralSettings } from './general-settings.tsx';
import { SectionsSettings } from './sections-settings.tsx';
import { SettingsAppInfo } from './settings-app-info.tsx';
import { SupportSettings } from './support-settings.tsx';

interface SettingsOverviewProps {
  /** For hosts with routes of their own. */
  navigate?: (path: SettingsPath) => void;
  shouldShowChannelSetting: boolean;
  shouldShowAccountSettings: boolean;
}

export function SettingsOverview(props: SettingsOverviewProps) {
  const { shouldShowChannelSetting, shouldShowAccountSettings } = props;
  const navigateInSettings = useNavigate();
  const navigate = props.navigate ?? navigateInSettings;
  const logEvent = useLogEvent();
  useEffect(() => logEvent('Settings_Overview', 'Opened'), [logEvent]);
  useEffect(preloadPages, []);
  return (
    <ScrollView flex={1} minHeight={0}>
      <GeneralSettings shouldShowAccountSettings={shouldShowAccountSettings} navigate={navigate} />
      <SectionsSettings shouldShowChannelSetting={shouldShowChannelSetting} navigate={navigate} />
      <SupportSettings />
      <AdsSettings />
      <AboutSettings navigate={navigate} />
      <Spacer size="xxlarge" />
      <SettingsAppInfo />
      <Spacer size="xxxlarge" />
    </ScrollView>
  );
}
