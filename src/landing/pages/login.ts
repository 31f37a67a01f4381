import '../frame/page-styles.ts';
import { startIsland } from '../frame/start-island.tsx';
import { Login } from '../login/login.tsx';
import '../workers/register-landing-worker.ts';

startIsland('Login', Login);
