import { useState } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { $FirebaseAnalyticsService, $LocalStorage } from '#core/service-ids.ts';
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

const modes: readonly { value: ThemeChoice; label: string }[] = [
  { value: 'light', label: 'Hell' },
  { value: 'dark', label: 'Dunkel' },
  { value: 'system', label: 'System' },
];

const events = { light: 'LightMode_Activated', dark: 'DarkMode_Activated', system: 'SystemMode_Activated' };

/** Light, dark or as the system has it. */
export const ThemeModeSettings = createInjectedComponent(
  {
    name: 'ThemeModeSettings',
    inject: { storage: $LocalStorage, themeSettings: $ThemeSettingsService, analytics: $FirebaseAnalyticsService },
  },
  function ThemeModeSettings({ storage, themeSettings, analytics }) {
    const [mode, setMode] = useState(() => {
      const stored = storage.getEntry(themeStorageKey).get();
      return modes.find(({ value }) => value === stored)?.value ?? 'system';
    });
    const isSystemDark = useSystemDarkMode();
    const setTheme = useSetTheme();

    const choose = async (choice: ThemeChoice) => {
      setMode(choice);
      themeSettings.setTheme(choice);
      runWhenIdle(() => analytics.logEvent('Settings_Theming', events[choice]), 1000);
      const accent = storage.getEntry(accentStorageKey).get();
      setTheme(
        await buildAccentTheme(typeof accent === 'string' ? accent : '', chosenBaseTheme(storage, isSystemDark)),
      );
    };
    return (
      <DropdownSettingsComponent title="Farbschema" items={modes} value={mode} onChange={choose} separator="none" />
    );
  },
);
