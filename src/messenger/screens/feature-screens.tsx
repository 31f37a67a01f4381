/*
 * Wraps views of the settings and profile visitors modules as components without props, which the
 * messenger's screen table can use.
 */
import type { ComponentType } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { $ProfileVisitors } from '#profile/visitors/service-ids.ts';
import { $SettingsComponents } from '#settings/service-ids.ts';

type SettingsComponents = ServiceOf<typeof $SettingsComponents>;
/**
 * The two excluded keys can't be passed to `settingsScreen`.
 */
type SettingsPage = Exclude<keyof SettingsComponents, 'MainView' | 'Settings'>;

/** Returns a component that shows a settings page inside the messenger. */
export function settingsScreen(page: SettingsPage): ComponentType {
  return function SettingsScreen() {
    // Looked up while rendering, because hooks need it. `settingsScreen` itself can therefore run
    // at module load.
    const { [page]: Page } = useService($SettingsComponents);
    return <Page />;
  };
}

export function ProfileVisitorsRoute() {
  const { ProfileVisitorsView } = useService($ProfileVisitors);
  return <ProfileVisitorsView />;
}
