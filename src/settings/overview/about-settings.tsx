/*
 * Lists the legal pages of the website together with the credits screen. The two kinds of row
 * behave differently: website pages are opened by the environment at an external address, while
 * the credits use the navigate function supplied by the parent. Each press is logged under
 * Settings_Overview.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { screenTitles } from '#core/i18n/screen-titles.ts';
import { $Environment, $I18n } from '#core/service-ids.ts';
import { serverOrigins } from '#shared/deployment.ts';
import { IconChevronRight, IconExternalLink } from '#ui/icons/icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import type { SettingsPath } from '../service-ids.ts';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { overviewTexts } from './overview-texts.ts';

/** Pages of the public website. */
const pages = [
  { path: '/impressum', title: overviewTexts.imprint, event: 'Imprint_Clicked' },
  { path: '/datenschutz', title: overviewTexts.privacyPolicy, event: 'Dataprotection_Clicked' },
  { path: '/agb', title: overviewTexts.termsAndConditions, event: 'AGB_Clicked' },
];

export const AboutSettings = createInjectedComponent(
  {
    name: 'AboutSettings',
    inject: { i18n: $I18n, environment: $Environment },
    props: declareProps<{ navigate: (path: SettingsPath) => void }>(),
  },
  function AboutSettings({ i18n, environment, navigate }) {
    const logEvent = useLogEvent();
    // The path also serves as the React key, so it must stay unique within the list.
    return (
      <ListGroup title={i18n.format(overviewTexts.legalGroup)}>
        {pages.map(({ path, title, event }) => (
          <SettingsNavigationRow
            key={path}
            iconRight={IconExternalLink}
            caption={i18n.format(title)}
            onPress={() => {
              logEvent('Settings_Overview', event);
              // The German web origin is used whatever the display language, so the terms row
              // opens that origin followed by /agb.
              environment.openUrl(`${serverOrigins.DE.web}${path}`);
            }}
          />
        ))}
        <SettingsNavigationRow
          iconRight={IconChevronRight}
          caption={i18n.format(screenTitles.creditsTitle)}
          onPress={() => {
            // Goes through the supplied function, so the parent decides where the credits appear.
            // The icon differs from the rows above because this row stays within the app.
            navigate('Credits');
            logEvent('Settings_Overview', 'Credits_Clicked');
          }}
        />
      </ListGroup>
    );
  },
);
