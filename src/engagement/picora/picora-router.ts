/*
 * Creates the view's router, whose two routes take no parameters.
 */
import { createViewRouter } from '#shell/views/view-router.tsx';
import { picoraViewId } from './service-ids.ts';

export const picoraNavigation = createViewRouter<{ voting: undefined; matches: undefined }>(picoraViewId);
