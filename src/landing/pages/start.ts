import '../frame/page-styles.ts';
import '../start/start.css';
import { startIsland } from '../frame/start-island.tsx';
import { Registration } from '../registration/registration.tsx';
import { followVisibleHeight } from '../start/visible-height.ts';
import '../workers/register-landing-worker.ts';

startIsland('Registration', Registration);
followVisibleHeight();
