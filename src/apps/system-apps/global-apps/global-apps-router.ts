import { createViewRouter } from '#shell/views/view-router.tsx';
import { globalAppsViewId } from '../../service-ids.ts';

/** The overview of all apps and games, and above it the opened one. */
export const globalAppsNavigation = createViewRouter<{
  overview: undefined;
  apps: undefined;
}>(globalAppsViewId);
