import { useEffect, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { isAndroidPlatform } from '#core/environment/platform.ts';
import { loadFontScale } from '#core/native/font-scale.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { useMediaQuery } from '#ui/layout/use-media-query.ts';
import { createAccentTheme } from './accent-theme.ts';
import type { Theme } from './themes.ts';

/** Whether the system uses dark mode. Android's web view can't detect it, so the native app reports it there. */
export function useSystemDarkMode(): boolean {
  const shell = useService($NativeShell);
  const prefersDark = useMediaQuery('(prefers-color-scheme: dark)');
  const [isShellDark, setShellDark] = useState(false);
  useEffect(() => {
    if (!isAndroidPlatform()) return;
    shell.darkMode.isDark().then(setShellDark);
    return shell.darkMode.onChange.sub(setShellDark).dispose;
  }, [shell]);
  return isAndroidPlatform() ? isShellDark : prefersDark;
}

/** Returns the base theme with the member's accent colour and text size. */
export async function buildAccentTheme(accent: string, base: Theme): Promise<Theme> {
  return createAccentTheme(accent, base, await loadFontScale());
}
