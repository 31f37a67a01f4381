/*
 * Splits the display settings into two tabs, one for the whole client and one for channels. The
 * groups of the first tab are laid out here, but each setting inside them reads and saves its own
 * value, so no state passes through this page.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SettingsTabs } from '../shared/settings-tabs.tsx';
import { displayTexts } from './display-texts.ts';
import { MenuSettings } from './menu-settings.tsx';
import { ChannelLayoutSettings } from './message-layout/channel-layout-settings.tsx';
import { AccentColorSettings } from './theme/accent-color-settings.tsx';
import { ThemeModeSettings } from './theme/theme-mode-settings.tsx';

function GlobalDisplaySettings() {
  const i18n = useService($I18n);
  return (
    <ScrollView size="full" pb="xxlarge">
      <ListGroup title={i18n.format(displayTexts.mode)}>
        <ThemeModeSettings />
      </ListGroup>
      <ListGroup title={i18n.format(displayTexts.accent)}>
        <AccentColorSettings />
      </ListGroup>
      <ListGroup title={i18n.format(displayTexts.menu)}>
        <MenuSettings />
      </ListGroup>
    </ScrollView>
  );
}

/**
 * Built once at module level, so the elements keep their identity between renders. Creating an
 * element doesn't run its component, so no service is needed yet.
 */
const tabs = [
  { title: displayTexts.globalTab, content: <GlobalDisplaySettings /> },
  { title: displayTexts.channelTab, content: <ChannelLayoutSettings /> },
];

/** Settings for the appearance of the client on this device. */
export function DisplaySettings() {
  return <SettingsTabs tabs={tabs} />;
}
