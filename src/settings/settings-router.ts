import { createViewRouter } from '#shell/views/view-router.tsx';
import { type SettingsRoutes, settingsViewId } from './service-ids.ts';

export const { Router, useNavigate, useParams, useRouter } = createViewRouter<SettingsRoutes>(settingsViewId);
