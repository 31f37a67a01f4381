/*
 * Lays out the whole settings overview and decides how its links navigate. A host feature can
 * supply its own navigate function; otherwise the settings router is used. That choice also
 * affects the list of pages, and the same function reaches both link groups and the legal section.
 */
import { useEffect } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import type { SettingsPath } from '../service-ids.ts';
import type { SettingsPage } from '../settings-page.ts';
import { settingsNavigation } from '../settings-router.ts';
import { AboutSettings } from './about-settings.tsx';
import { AdsSettings } from './ads-settings.tsx';
import { overviewTexts } from './overview-texts.ts';
import { SettingsAppInfo } from './settings-app-info.tsx';
import { SettingsLinks } from './settings-links.tsx';
import { SupportSettings } from './support-settings.tsx';

export interface SettingsOverviewProps {
  pages: readonly SettingsPage[];
  /** Replaces the settings' own navigation when another feature shows the overview. */
  navigate?: (path: SettingsPath) => void;
}

export function SettingsOverview({ pages, navigate: navigateInHost }: SettingsOverviewProps) {
  // Called even when a host supplies its own function, since hooks can't be conditional.
  const navigateInSettings = settingsNavigation.useNavigate();
  const navigate = navigateInHost ?? navigateInSettings;
  // In a host, pages marked isHiddenInOtherFeatures are removed. Pages without a link pass this
  // filter, but SettingsLinks leaves them out.
  const links = {
    pages: navigateInHost ? pages.filter(({ link }) => !link?.isHiddenInOtherFeatures) : pages,
    navigate,
  };
  const logEvent = useLogEvent();
  // Logs the opening after the first render, and again only if logEvent changes identity.
  useEffect(() => logEvent('Settings_Overview', 'Opened'), [logEvent]);
  return (
    <ScrollView flex={1} minHeight={0}>
      <SettingsLinks group="general" title={overviewTexts.generalGroup} {...links} />
      <SettingsLinks group="sections" title={overviewTexts.sectionsGroup} {...links} />
      <SupportSettings />
      <AdsSettings />
      <AboutSettings navigate={navigate} />
      <Spacer size="xxlarge" />
      <SettingsAppInfo />
      <Spacer size="xxxlarge" />
    </ScrollView>
  );
}
