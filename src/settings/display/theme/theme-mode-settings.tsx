/*
 * Shows the colour scheme dropdown and applies a new choice at once. A choice goes to the local
 * state, then to storage through the settings service, and then into a theme built from the stored
 * accent and the matching base theme. The dropdown's value is read from storage just at mount, so
 * later changes reach it through choose.
 */
import { useState } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { $FirebaseAnalyticsService, $I18n, $LocalStorage } from '#core/service-ids.ts';
import { buildAccentTheme, useSystemDarkMode } from '#ui/theme/build-app-theme.ts';
import {
  accentStorageKey,
  chosenBaseTheme,
  type ThemeChoice,
  themeStorageKey,
  useSetTheme,
} from '#ui/theme/theme-choice.ts';
import { $ThemeSettingsService } from '../../service-ids.ts';
import { DropdownSettingsComponent } from '../../shared/dropdown-settings-component.tsx';
import { themeTexts } from './theme-texts.ts';

const events: Readonly<Record<ThemeChoice, string>> = {
  light: 'LightMode_Activated',
  dark: 'DarkMode_Activated',
  system: 'SystemMode_Activated',
};
/**
 * The key order of events is the order in the dropdown, and each key is also looked up in
 * themeTexts.
 */
const choices = Object.keys(events) as ThemeChoice[];

/** Lets the member choose the light or the dark theme, or follow the system. */
export const ThemeModeSettings = createInjectedComponent(
  {
    name: 'ThemeModeSettings',
    inject: {
      i18n: $I18n,
      storage: $LocalStorage,
      themeSettings: $ThemeSettingsService,
      analytics: $FirebaseAnalyticsService,
    },
  },
  function ThemeModeSettings({ i18n, storage, themeSettings, analytics }) {
    const [mode, setMode] = useState(() => {
      const stored = storage.getEntry(themeStorageKey).get();
      // A missing or unknown stored value counts as 'system'.
      return choices.find(choice => choice === stored) ?? 'system';
    });
    const isSystemDark = useSystemDarkMode();
    const setTheme = useSetTheme();

    const choose = async (choice: ThemeChoice) => {
      setMode(choice);
      // Must come before chosenBaseTheme, which is given the same storage and would otherwise find
      // the previous choice there.
      themeSettings.setTheme(choice);
      runWhenIdle(() => analytics.logEvent('Settings_Theming', events[choice]), 1000);
      // Read again so that a change of mode keeps the accent.
      const accent = storage.getEntry(accentStorageKey).get();
      setTheme(
        await buildAccentTheme(typeof accent === 'string' ? accent : '', chosenBaseTheme(storage, isSystemDark)),
      );
    };
    return (
      <DropdownSettingsComponent
        title={i18n.format(themeTexts.colorScheme)}
        items={choices.map(value => ({ value, label: i18n.format(themeTexts[value]) }))}
        value={mode}
        onChange={choose}
      />
    );
  },
);
