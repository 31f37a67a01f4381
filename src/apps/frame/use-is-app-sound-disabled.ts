import { useService } from '#core/container/container-context.ts';
import { useReactiveValue } from '#core/container/use-reactive-value.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import { getAppName } from '../bridge/app-name.ts';

export function useIsAppSoundDisabled(appId: string): boolean {
  const settings = useService($ClientSettingsService);
  return useReactiveValue(() => !settings.isSoundEnabledForApp(getAppName(appId)), [settings, appId]);
}
