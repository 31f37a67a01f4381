/*
 * Adds a group with a single row that opens the native shell's consent editor for ads. Whether it
 * appears depends on the ads service, which is loaded separately and may not be there on the first
 * render.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useLoadedService } from '#core/modules/use-service-loader.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import { $AdsService } from '#engagement/ads/service-ids.ts';
import { IconChevronRight } from '#ui/icons/icons.ts';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SettingsNavigationRow } from '../shared/settings-navigation-row.tsx';
import { overviewTexts } from './overview-texts.ts';

/** Opens the consent settings for ads. Only for members who see ads. */
export const AdsSettings = createInjectedComponent(
  { name: 'AdsSettings', inject: { i18n: $I18n, shell: $NativeShell } },
  function AdsSettings({ i18n, shell }) {
    const logEvent = useLogEvent();
    const ads = useLoadedService($AdsService);
    // Covers two cases: the service has not been loaded yet, or it says that no ads are shown.
    // Returning null drops the group title along with the row. The hooks stand above this line so
    // that they run in both cases.
    if (!ads?.shouldShowAds) return null;
    return (
      <ListGroup title={i18n.format(overviewTexts.miscGroup)}>
        <SettingsNavigationRow
          iconRight={IconChevronRight}
          caption={i18n.format(overviewTexts.ads)}
          onPress={() => {
            logEvent('Settings_Overview', 'AdSettings_Clicked');
            shell.ads.editConsent();
          }}
        />
      </ListGroup>
    );
  },
);
