import { useCallback, useLayoutEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useFontScale } from '#core/native/font-scale.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import { buildAccentTheme, useSystemDarkMode } from '#ui/theme/build-app-theme.ts';
import { accentStorageKey, chosenBaseTheme } from '#ui/theme/theme-choice.ts';
import { lightTheme, type Theme } from '#ui/theme/themes.ts';

interface AppThemeConfiguration {
  readonly theme: Theme;
  readonly accent: string;
}

/**
 * Returns the theme of the whole client, which depends on the member's choice and the system's setting. `configuration`
 * is undefined until the theme has been built.
 */
export function useAppTheme() {
  const storage = useService($LocalStorage);
  const isSystemDark = useSystemDarkMode();
  const fontScale = useFontScale();
  const [configuration, setConfiguration] = useState<AppThemeConfiguration>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: `buildAccentTheme` reads the font scale
  useLayoutEffect(() => {
    let isCurrent = true;
    const base = chosenBaseTheme(storage, isSystemDark);
    const stored = storage.getEntry(accentStorageKey).get();
    const accent = typeof stored === 'string' && stored ? stored : base.colors.basic.accent;
    buildAccentTheme(accent, base).then(theme => {
      if (isCurrent) setConfiguration({ theme, accent });
    });
    return () => {
      isCurrent = false;
    };
  }, [storage, isSystemDark, fontScale]);

  const updateTheme = useCallback(
    (theme: Theme) => setConfiguration(shown => ({ theme, accent: shown?.accent ?? lightTheme.colors.basic.accent })),
    [],
  );

  return { configuration, updateTheme };
}
