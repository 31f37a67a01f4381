import { useEffect, useMemo, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { useFontScale } from '#core/native/font-scale.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { AppInstance } from '../bridge/app-instance.ts';
import { getAppName } from '../bridge/app-name.ts';
import type { EvergreenData } from '../evergreen/evergreen-data.ts';
import { $EvergreenDataService } from '../service-ids.ts';

/** The settings that apps need to match the client's appearance and behaviour. */
export interface AppContext {
  readonly fontScale: number;
  readonly theme: 'light' | 'dark';
  readonly accentColor: string;
  readonly language: string;
  readonly contentBg: string;
  readonly initialAppState: 'active' | 'background';
  readonly initialOrientation: 'portrait' | 'landscape';
  readonly hostSupports: readonly string[];
  readonly evergreenData: EvergreenData;
  readonly soundsDisabled: boolean;
}

const hostSupports = ['Snackbars', 'Overlays'];

/** Returns the context for the start of an app, and sends later changes to the app. */
export function useAppContext(app: AppInstance): AppContext {
  const screen = useService($ScreenService);
  const evergreen = useService($EvergreenDataService);
  const i18n = useService($I18n);
  const { id: theme, colors } = useTheme();
  const { accent: accentColor, contentBg } = colors.basic;
  const fontScale = useFontScale();
  const language = useReactiveValue(() => i18n.currentLocale.language, [i18n]);
  const soundsDisabled = useIsAppSoundDisabled(app.appId);

  const context = useMemo((): AppContext => {
    // not observed here, because the app receives changes of these two by separate events
    const { orientation: initialOrientation } = screen;
    const { data: evergreenData } = evergreen;
    const look = { fontScale, theme, accentColor, language, contentBg, soundsDisabled };
    return { ...look, initialAppState: 'active', initialOrientation, hostSupports, evergreenData };
  }, [screen, evergreen, theme, accentColor, contentBg, fontScale, language, soundsDisabled]);

  const known = useRef({ app, context });
  useEffect(() => {
    if (known.current.app === app && known.current.context === context) return;
    known.current = { app, context };
    app.sendEventToWebview('CONTEXT_CHANGE', { type: 'CONTEXT_CHANGE', context });
  }, [app, context]);
  return context;
}

function useIsAppSoundDisabled(appId: string): boolean {
  const settings = useService($ClientSettingsService);
  return useReactiveValue(() => !settings.isSoundEnabledForApp(getAppName(appId)), [settings, appId]);
}
