import '../frame/page-styles.ts';
import { startIsland } from '../frame/start-island.tsx';
import { ResetPassword } from '../login/reset-password.tsx';
import '../workers/register-landing-worker.ts';

startIsland('ResetPassword', ResetPassword);
