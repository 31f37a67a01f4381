/*
 * Creates the settings' router, with paths and parameters typed by `SettingsRoutes`.
 */
import { createViewRouter } from '#shell/views/view-router.tsx';
import { type SettingsRoutes, settingsViewId } from './service-ids.ts';

export const settingsNavigation = createViewRouter<SettingsRoutes>(settingsViewId);
